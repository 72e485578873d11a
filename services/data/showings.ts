import { dayIn, localTimeIn, timeIn } from '../clock'
import type { Times } from './parks/park'

const minuteMs = 60_000

/** Start times in ms since 1970. */
function startsOf(times: Times, timeZone: string, now: number): number[] {
  const at = (localTime: string, day = 0) => Date.parse(timeIn(timeZone, dayIn(timeZone, day, now), localTime))
  if ('starts' in times) return (times.days ?? [0]).flatMap((day) => times.starts.map((start) => at(start, day)))

  const midnight = at('00:00')
  const intervalMs = times.every * 60 * minuteMs
  const latest = now - ((now - midnight) % intervalMs)
  return Array.from({ length: times.showings }, (_, index) => latest + index * intervalMs)
}

/** Start and end times of an event, in the park's time zone. Leaves out those of earlier days that are over. */
export function showings(times: Times, timeZone: string, now = Date.now()) {
  const today = dayIn(timeZone, 0, now)
  return startsOf(times, timeZone, now)
    .map((start) => ({
      start: localTimeIn(timeZone, start),
      end: localTimeIn(timeZone, start + times.lasts * minuteMs),
      isFullDay: 'isAllDay' in times,
    }))
    .filter(({ start, end }) => start >= today || Date.parse(end) > now)
}
