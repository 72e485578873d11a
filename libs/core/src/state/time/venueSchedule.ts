import type { VenueLevelConfig } from '@core/state/content/cmsDocument'
import { clockIn } from './zoneClock'

type OpeningPeriod = Pick<VenueLevelConfig, 'start_date' | 'end_date'>

/** No time zone is further from UTC than this. */
const maxUtcOffsetMs = 14 * 60 * 60_000

/** Start and end are inclusive; a date without a time means 00:00, also as the end. If one is missing, the venue is closed. */
export function isVenueScheduleActive(period: OpeningPeriod | undefined, timeZone?: string, now = Date.now()): boolean {
  if (!period?.start_date || !period.end_date) return false
  // far from both ends, the result is the same in every time zone: skip the conversion, which is slow
  const [start, end] = [inUtc(period.start_date), inUtc(period.end_date)]
  if (now < start - maxUtcOffsetMs || now > end + maxUtcOffsetMs) return false
  if (now > start + maxUtcOffsetMs && now < end - maxUtcOffsetMs) return true
  // when clocks are set back, an hour occurs twice: a period starts with the earlier and ends with the later time
  return toInstant(period.start_date, timeZone, Math.min) <= now && now <= toInstant(period.end_date, timeZone, Math.max)
}

/** Parses the text as a time in UTC. Returns NaN if it is not a date. */
function inUtc(text: string): number {
  const [, date, time = '00:00'] = /^(\d{4}-\d\d-\d\d)(?:[T ](\d\d:\d\d(?::\d\d)?))?/.exec(text) ?? []
  return Date.parse(`${date}T${time}Z`)
}

const dayMs = 24 * 60 * 60_000

/** Parses the text as a time in the given zone, or with `Date.parse` if the zone is unknown. Returns NaN if it is not a date. */
function toInstant(text: string, timeZone: string | undefined, choose: (...instants: number[]) => number): number {
  const clock = clockIn(timeZone)
  if (!clock) return Date.parse(text)

  const shown = inUtc(text)
  if (Number.isNaN(shown)) return shown

  // daylight saving time may start or end on that day, so try the UTC offsets of the day before and the day after
  const instants = [shown - dayMs, shown + dayMs].map((nearby) => shown - (clock(nearby) - nearby))
  const exact = instants.filter((instant) => clock(instant) === shown)
  return choose(...(exact.length ? exact : instants))
}
