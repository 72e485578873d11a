type Clock = (instant: number) => number
const clocks = new Map<string, Clock | undefined>()

/** Cached, because creating a clock is slow, and the home screen needs several on every change. */
export function clockIn(timeZone?: string): Clock | undefined {
  if (!timeZone) return undefined
  if (!clocks.has(timeZone)) clocks.set(timeZone, makeClock(timeZone))
  return clocks.get(timeZone)
}

/**
 * Returns a function that converts an instant to the zone's local time, written as if it were UTC: 18:00 UTC is 12:00 in Denver, so it
 * returns 12:00 UTC. Returns undefined for an unknown zone.
 */
function makeClock(timeZone: string): Clock | undefined {
  const numeric = 'numeric'
  let format: Intl.DateTimeFormat
  try {
    format = new Intl.DateTimeFormat('en-US', {
      timeZone,
      hourCycle: 'h23',
      year: numeric,
      month: numeric,
      day: numeric,
      hour: numeric,
      minute: numeric,
      second: numeric,
    })
  } catch {
    return undefined
  }
  return (instant) => {
    const [month = 1, dayOfMonth, year = 0, ...time] = (format.format(instant).match(/\d+/g) ?? []).map(Number)
    return Date.UTC(year, month - 1, dayOfMonth, ...time)
  }
}
