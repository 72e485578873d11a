import type { EventWithSchedules } from '@events/EventWithSchedules'
import type { TipboardEvent } from '@guide'

/** Converts an event for the guide. Drops points without an id, and schedules without a start time. */
export const toTipboardEvent = (event: EventWithSchedules): TipboardEvent => ({
  ...event,
  associatedPois: event.associatedPois?.flatMap(({ id }) => (id ? { id } : [])),
  schedules: event.schedules?.flatMap(({ eventId, start, end }) => (eventId && start ? { eventId, start, end } : [])),
})
