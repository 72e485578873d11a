type Texts = { [language: string]: string | undefined }

const isTexts = (value: unknown): value is Texts => typeof value === 'object' && value !== null

/**
 * Returns a text unchanged. From a map of texts by language, returns the one in `language`, in English, or in any other language. The keys
 * of the map are in lower case.
 */
export function getLocalizedText(value: unknown, language = 'en', fallback = ''): string {
  if (typeof value === 'string') return value || fallback
  if (!isTexts(value)) return fallback
  const wanted = language.toLowerCase()
  const texts = [value[wanted], value[wanted.split('-')[0]!], value.en, ...Object.values(value)]
  return texts.find((text) => text && typeof text === 'string') ?? fallback
}
