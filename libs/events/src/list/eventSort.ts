import type { EventWithSchedules } from '../EventWithSchedules'
import { showingSpan } from '../times/showingSpan'
import { type DistanceInputs, distanceOf } from './eventDistance'

export type EventSortKey = 'date' | 'alphabet' | 'distance'

/** The earliest start, in ms since 1970. */
export function earliestStartMs({ schedules = [] }: Pick<EventWithSchedules, 'schedules'>): number | undefined {
  const starts = schedules.flatMap((schedule) => showingSpan(schedule)?.start ?? [])
  return starts.length ? Math.min(...starts) : undefined
}

/** Events without a time or a place come last. Without the location of the guest or the places, "distance" sorts by date. */
export function applyEventSort(
  events: EventWithSchedules[],
  sort: EventSortKey,
  distanceInputs: DistanceInputs = {},
): EventWithSchedules[] {
  if (sort === 'alphabet') {
    const { compare } = new Intl.Collator(undefined, { sensitivity: 'base' })
    return [...events].sort((one, other) => compare(one.title ?? '', other.title ?? ''))
  }
  const byDistance = sort === 'distance' && distanceInputs.userLocation && distanceInputs.poiLookup
  const rankOf = (event: EventWithSchedules) =>
    byDistance ? distanceOf(event, distanceInputs) : (earliestStartMs(event) ?? Number.POSITIVE_INFINITY)
  const ranked = events.map((event) => ({ event, rank: rankOf(event) }))
  // the difference of two infinite ranks is NaN
  return ranked.sort((one, other) => (one.rank === other.rank ? 0 : one.rank - other.rank)).map(({ event }) => event)
}
