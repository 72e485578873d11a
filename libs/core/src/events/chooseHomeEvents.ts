import type { EventWithSchedules } from '@events/EventWithSchedules'
import { findStart } from '@events/times/scheduleLabels'

const MAX_EVENTS = 6

/** Chooses the first six trending events, else promoted ones, else any. Sorts them by the start time on the card, undated events last. */
export function chooseHomeEvents(events: EventWithSchedules[], trending: EventWithSchedules[], now: Date): EventWithSchedules[] {
  const promoted = events.filter((event) => event.promoted)
  // the platform may list an event twice
  const source = [[...new Set(trending)], promoted, events].find((list) => list.length > 0) ?? []
  const ranked = source
    .slice(0, MAX_EVENTS)
    .map((event) => ({ event, start: Date.parse(findStart(event, now) ?? '') || Number.POSITIVE_INFINITY }))
  return ranked.sort((one, other) => (one.start === other.start ? 0 : one.start - other.start)).map(({ event }) => event)
}
