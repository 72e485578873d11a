import { getUsesMetric } from './regionalSettings'
import { normalizeMeridiem } from './timeOfDay'

// All on the phone's own clock and calendar. A timestamp counts ms since 1970.

/** "3:45 PM", as the phone's language writes it. */
export const twelveHourTime = (time: Date): string =>
  normalizeMeridiem(time.toLocaleTimeString(undefined, { hour: 'numeric', minute: '2-digit', hourCycle: 'h12' }))

/** "15:45" where people measure in metres, else "3:45 PM", whatever the phone's own clock shows. */
export function getLocalizedTimeFromTimestamp(timestamp: number): string {
  const time = new Date(timestamp)
  if (getUsesMetric()) return time.toLocaleTimeString(undefined, { hour: '2-digit', minute: '2-digit', hourCycle: 'h23' })
  return twelveHourTime(time)
}

/** "2000/1/5" everywhere. */
export function getLocalizedDate(timestamp: number): string {
  const date = new Date(timestamp)
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()].join('/')
}

export const areDatesEqual = (first: number, second: number): boolean => getLocalizedDate(first) === getLocalizedDate(second)

export const isDateToday = (timestamp: number, now = Date.now()): boolean => areDatesEqual(timestamp, now)

/** Stands in the middle of a line. */
export const getFormattedDateOrToday = (timestamp: number, now?: number): string =>
  isDateToday(timestamp, now) ? 'today' : getLocalizedDate(timestamp)

/** Whether the phone's language writes 22 November as 22/11. */
export function isDayBeforeMonth(): boolean {
  const date = new Date(2000, 10, 22).toLocaleDateString(undefined, { day: 'numeric', month: 'numeric', calendar: 'gregory' })
  const day = date.indexOf('22')
  return day >= 0 && day < date.indexOf('11')
}
