import type { VenueLevelConfig } from '@core/state/content/cmsDocument'
import { clockIn } from './zoneClock'

type Window = Pick<VenueLevelConfig, 'start_date' | 'end_date'>

/** Both ends belong to the window. Without both there is none, and the venue is closed. */
export function isVenueScheduleActive(window: Window | undefined, timeZone?: string, now = Date.now()): boolean {
  if (!window?.start_date || !window.end_date) return false
  // in the hour that comes twice in autumn, a window opens the first time and closes the second
  return toInstant(window.start_date, timeZone, Math.min) <= now && now <= toInstant(window.end_date, timeZone, Math.max)
}

const day = 24 * 60 * 60_000

/** The text says what the venue's clocks show; without a known zone it is an ordinary date. NaN if it is none. */
function toInstant(text: string, timeZone: string | undefined, choose: (...instants: number[]) => number): number {
  const clock = clockIn(timeZone)
  if (!clock) return Date.parse(text)

  const [, date, time = '00:00'] = /^(\d{4}-\d\d-\d\d)(?:[T ](\d\d:\d\d(?::\d\d)?))?/.exec(text) ?? []
  const shown = Date.parse(`${date}T${time}Z`)
  if (Number.isNaN(shown)) return shown

  // the clocks may change that day, so it counts by how they go the day before or the day after
  const instants = [shown - day, shown + day].map((nearby) => shown - (clock(nearby) - nearby))
  const exact = instants.filter((instant) => clock(instant) === shown)
  return choose(...(exact.length ? exact : instants))
}
