import { getCalendars, getLocales } from 'expo-localization'

export type Region = {
  /** Language tags, the preferred one first. */
  languages: string[]
  metric: boolean | null
  temperature: 'celsius' | 'fahrenheit' | null
  clock24: boolean | null
  timeZone: string | null
}

/** Read anew at each call: the guest may change it while the app runs. */
export function region(): Region {
  const locales = getLocales()
  const [calendar] = getCalendars()
  const system = locales[0]?.measurementSystem
  return {
    languages: locales.map((locale) => locale.languageTag),
    // "uk" drives in miles but counts as metric everywhere else
    metric: system ? system !== 'us' : null,
    temperature: locales[0]?.temperatureUnit ?? null,
    clock24: calendar?.uses24hourClock ?? null,
    timeZone: calendar?.timeZone ?? null,
  }
}
