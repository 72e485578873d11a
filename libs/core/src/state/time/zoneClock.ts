type Clock = (instant: number) => number
const clocks = new Map<string, Clock | undefined>()

/** Making a clock takes long, and the cards of a home screen ask for theirs at each change. */
export function clockIn(timeZone?: string): Clock | undefined {
  if (!timeZone) return undefined
  if (!clocks.has(timeZone)) clocks.set(timeZone, makeClock(timeZone))
  return clocks.get(timeZone)
}

/**
 * Tells what the zone's clocks show at an instant, as the instant at which those of UTC show the same: at 18:00 UTC the clocks of Denver
 * show 12:00, so its answer is 12:00 UTC. Nothing for an unknown zone.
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
