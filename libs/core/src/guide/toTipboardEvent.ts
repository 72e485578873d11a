import type { EventWithSchedules } from '@events/EventWithSchedules'
import type { TipboardEvent } from '@guide'

/** An event with those of its places and showings that can be told apart. */
export const toTipboardEvent = (event: EventWithSchedules): TipboardEvent => ({
  ...event,
  associatedPois: event.associatedPois?.flatMap(({ id }) => (id ? { id } : [])),
  schedules: event.schedules?.flatMap(({ eventId, start, end }) => (eventId && start ? { eventId, start, end } : [])),
})
