import type { EventSchedule } from '../EventWithSchedules'

/**
 * The start and end of a showing, in ms since 1970. Without an end, it ends at its start. Returns undefined if the start is invalid. An
 * invalid end is NaN, so that every comparison with it is false.
 */
export function showingSpan({ start, end }: EventSchedule): { start: number; end: number } | undefined {
  const from = Date.parse(start ?? '')
  return Number.isNaN(from) ? undefined : { start: from, end: end ? Date.parse(end) : from }
}
