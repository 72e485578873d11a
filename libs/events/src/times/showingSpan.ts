import type { EventSchedule } from '../EventWithSchedules'

/**
 * From when to when it lasts, in ms since 1970; one without an end is over at once. Nothing where its start cannot be read.
 * An end that cannot be read is no number, so that every comparison with it fails.
 */
export function showingSpan({ start, end }: EventSchedule): { start: number; end: number } | undefined {
  const from = Date.parse(start ?? '')
  return Number.isNaN(from) ? undefined : { start: from, end: end ? Date.parse(end) : from }
}
