import { extractScheduleParts, formatTime } from '@events/times/wallClock'

/** The time of day on the phone's clock, such as "3:05 PM". Empty if `start` is not a date. */
export function formatScheduleTime(start: string, locale = 'en-US'): string {
  const time = extractScheduleParts(start, 'device')
  if (!time) return ''
  // no `Intl` for the rows of the guide: Android takes milliseconds to create a formatter
  if (locale === 'en-US') return formatTime(time)
  return new Date(start).toLocaleTimeString(locale, { hour: 'numeric', minute: '2-digit' })
}
