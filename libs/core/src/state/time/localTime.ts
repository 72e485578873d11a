import { getUsesMetric } from './regionalSettings'
import { normalizeMeridiem } from './timeOfDay'

// All functions use the phone's time zone. Timestamps are in ms since 1970.

/** "3:45 PM", in the phone's language. */
export const twelveHourTime = (time: Date): string =>
  normalizeMeridiem(time.toLocaleTimeString(undefined, { hour: 'numeric', minute: '2-digit', hourCycle: 'h12' }))

/** "15:45" in regions with metric units, else "3:45 PM". Ignores the phone's setting for 12 or 24 hours. */
export function getLocalizedTimeFromTimestamp(timestamp: number): string {
  const time = new Date(timestamp)
  if (getUsesMetric()) return time.toLocaleTimeString(undefined, { hour: '2-digit', minute: '2-digit', hourCycle: 'h23' })
  return twelveHourTime(time)
}

/** "2000/1/5", in every language. */
export function getLocalizedDate(timestamp: number): string {
  const date = new Date(timestamp)
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()].join('/')
}

export const areDatesEqual = (first: number, second: number): boolean => getLocalizedDate(first) === getLocalizedDate(second)

export const isDateToday = (timestamp: number, now = Date.now()): boolean => areDatesEqual(timestamp, now)

/** Returns "today" in lower case, for use within a sentence. */
export const getFormattedDateOrToday = (timestamp: number, now?: number): string =>
  isDateToday(timestamp, now) ? 'today' : getLocalizedDate(timestamp)

/** Whether the phone's language writes 22 November as 22/11. */
export function isDayBeforeMonth(): boolean {
  const date = new Date(2000, 10, 22).toLocaleDateString(undefined, { day: 'numeric', month: 'numeric', calendar: 'gregory' })
  const day = date.indexOf('22')
  return day >= 0 && day < date.indexOf('11')
}
