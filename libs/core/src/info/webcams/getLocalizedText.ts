type Translated = { lang?: string; txt?: string }[]

/** Returns a string unchanged. From a list of translations, returns the one in `language`, else the English one, else the first. */
export function getLocalizedText(value?: string | Translated | null, language = 'en', fallback = ''): string {
  if (!Array.isArray(value)) return typeof value === 'string' && value ? value : fallback
  const inLanguage = (wanted: string) => value.find(({ lang }) => lang === wanted)
  return [inLanguage(language), inLanguage('en'), value[0]].find((entry) => entry?.txt)?.txt ?? fallback
}
