import type { Region } from './region'

export type { Region }

const imperial = ['US', 'LR', 'MM']
const fahrenheit = ['US', 'LR', 'BS', 'BZ', 'KY', 'PW', 'FM', 'MH']

export function region(): Region {
  const country = new Intl.Locale(navigator.language).region
  const { hourCycle, timeZone } = new Intl.DateTimeFormat(navigator.language, { hour: 'numeric' }).resolvedOptions()
  return {
    languages: [...navigator.languages],
    metric: country ? !imperial.includes(country) : null,
    temperature: country ? (fahrenheit.includes(country) ? 'fahrenheit' : 'celsius') : null,
    // "h23" or "h24"; the others are "h11" and "h12"
    clock24: hourCycle ? hourCycle.startsWith('h2') : null,
    timeZone: timeZone ?? null,
  }
}
