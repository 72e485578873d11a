import type { VenueLevelConfig } from '@core/state/content/cmsDocument'
import { clockIn } from './zoneClock'

type Window = Pick<VenueLevelConfig, 'start_date' | 'end_date'>

/** in ms: no time zone is farther from UTC */
const farthest = 14 * 60 * 60_000

/** Both ends belong to the window. Without both there is none, and the venue is closed. */
export function isVenueScheduleActive(window: Window | undefined, timeZone?: string, now = Date.now()): boolean {
  if (!window?.start_date || !window.end_date) return false
  // far from both ends the answer is the same in every time zone: this saves making the venue's clock, which takes long
  const [start, end] = [inUtc(window.start_date), inUtc(window.end_date)]
  if (now < start - farthest || now > end + farthest) return false
  if (now > start + farthest && now < end - farthest) return true
  // in the hour that comes twice in autumn, a window opens the first time and closes the second
  return toInstant(window.start_date, timeZone, Math.min) <= now && now <= toInstant(window.end_date, timeZone, Math.max)
}

/** When the clocks of UTC show what the text says. NaN if it is no date. */
function inUtc(text: string): number {
  const [, date, time = '00:00'] = /^(\d{4}-\d\d-\d\d)(?:[T ](\d\d:\d\d(?::\d\d)?))?/.exec(text) ?? []
  return Date.parse(`${date}T${time}Z`)
}

const day = 24 * 60 * 60_000

/** The text says what the venue's clocks show; without a known zone it is an ordinary date. NaN if it is none. */
function toInstant(text: string, timeZone: string | undefined, choose: (...instants: number[]) => number): number {
  const clock = clockIn(timeZone)
  if (!clock) return Date.parse(text)

  const shown = inUtc(text)
  if (Number.isNaN(shown)) return shown

  // the clocks may change on that day: it is tried with their distance from UTC on the day before and on the day after
  const instants = [shown - day, shown + day].map((nearby) => shown - (clock(nearby) - nearby))
  const exact = instants.filter((instant) => clock(instant) === shown)
  return choose(...(exact.length ? exact : instants))
}
