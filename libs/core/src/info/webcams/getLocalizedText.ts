type Translated = { lang?: string; txt?: string }[]

/** A text as it is, or that of a list in this language, in English, or in whatever language comes first. */
export function getLocalizedText(value?: string | Translated | null, language = 'en', fallback = ''): string {
  if (!Array.isArray(value)) return typeof value === 'string' && value ? value : fallback
  const inLanguage = (wanted: string) => value.find(({ lang }) => lang === wanted)
  return [inLanguage(language), inLanguage('en'), value[0]].find((entry) => entry?.txt)?.txt ?? fallback
}
