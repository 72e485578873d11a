import { getCalendars, getLocales } from 'expo-localization'

/** Null for a setting that the system does not provide. */
export type Region = {
  /** Language tags, the preferred one first. */
  languages: string[]
  metric: boolean | null
  temperature: 'celsius' | 'fahrenheit' | null
  clock24: boolean | null
  timeZone: string | null
}

/** Reads the settings on every call, because the guest may change them while the app is running. */
export function region(): Region {
  const locales = getLocales()
  const [calendar] = getCalendars()
  const system = locales[0]?.measurementSystem
  return {
    languages: locales.map((locale) => locale.languageTag),
    // "uk" uses miles on roads, but is metric otherwise
    metric: system ? system !== 'us' : null,
    temperature: locales[0]?.temperatureUnit ?? null,
    clock24: calendar?.uses24hourClock ?? null,
    timeZone: calendar?.timeZone ?? null,
  }
}
