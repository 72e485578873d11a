type Texts = { [language: string]: string | undefined }

const isTexts = (value: unknown): value is Texts => typeof value === 'object' && value !== null

/** A text, or the one of a map that is written in the language, in English, or at all. The map's languages are in lower case. */
export function getLocalizedText(value: unknown, language = 'en', fallback = ''): string {
  if (typeof value === 'string') return value || fallback
  if (!isTexts(value)) return fallback
  const wanted = language.toLowerCase()
  const texts = [value[wanted], value[wanted.split('-')[0]!], value.en, ...Object.values(value)]
  return texts.find((text) => text && typeof text === 'string') ?? fallback
}
