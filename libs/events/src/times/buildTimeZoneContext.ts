import type { EventWithSchedules } from '../EventWithSchedules'
import { writtenOffset } from './wallClock'

/** Offsets in minutes east of UTC. `sameZone` means that they are equal, or that the venue's is unknown. */
export type TimeZoneContext = { venueOffsetMinutes?: number; deviceOffsetMinutes: number; sameZone: boolean }

/** Compares the UTC offsets of the venue and the phone. */
export function buildTimeZoneContext(events: Pick<EventWithSchedules, 'schedules'>[], now = new Date()): TimeZoneContext {
  const deviceOffsetMinutes = -now.getTimezoneOffset()
  const starts = events.flatMap(({ schedules = [] }) => schedules.flatMap(({ start }) => start ?? []))
  const venueOffsetMinutes = starts.map(writtenOffset).find((offset) => offset !== undefined)
  return { venueOffsetMinutes, deviceOffsetMinutes, sameZone: (venueOffsetMinutes ?? deviceOffsetMinutes) === deviceOffsetMinutes }
}
