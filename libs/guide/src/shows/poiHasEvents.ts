import type { EventsByPoi } from './indexEventsByPoi'
import { dayOf, showingsOf } from './showings'

const hasShowingIn = (poiId: string, index: EventsByPoi, isInRange: (startsAt: number) => boolean) =>
  index.get(poiId)?.some((event) => showingsOf(event).some(({ startsAt }) => isInRange(startsAt))) ?? false

/** Also true when all events of today are over. */
export function poiHasEventsToday(poiId: string, index: EventsByPoi, now = new Date()): boolean {
  if (!index.has(poiId)) return false
  const { start, end } = dayOf(now)
  return hasShowingIn(poiId, index, (startsAt) => startsAt >= start && startsAt < end)
}

/** 0 hours mean no limit: then this is true for every place. */
export function poiHasEventWithin(poiId: string, index: EventsByPoi, hours: number, now = new Date()): boolean {
  if (!Number.isFinite(hours) || hours <= 0) return true
  const from = now.getTime()
  return hasShowingIn(poiId, index, (startsAt) => startsAt >= from && startsAt <= from + hours * 3_600_000)
}
