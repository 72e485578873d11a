import type { EventWithSchedules } from '@events/EventWithSchedules'

const MOST = 6

const firstStart = ({ schedules }: EventWithSchedules) => Date.parse(schedules?.[0]?.start ?? '') || Number.POSITIVE_INFINITY

/** The events that guests look at most, else those that the venue promotes, else any; by their first start, those without one last. */
export function chooseHomeEvents(events: EventWithSchedules[], trending: EventWithSchedules[]): EventWithSchedules[] {
  const promoted = events.filter((event) => event.promoted)
  // the platform may name one twice
  const source = [[...new Set(trending)], promoted, events].find((list) => list.length > 0) ?? []
  const ranked = source.slice(0, MOST).map((event) => ({ event, start: firstStart(event) }))
  return ranked.sort((one, other) => (one.start === other.start ? 0 : one.start - other.start)).map(({ event }) => event)
}
