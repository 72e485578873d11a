import type { TipboardEvent, TipboardSchedule } from '../records/TipboardEvent'
import type { EventsByPoi } from './indexEventsByPoi'
import { dayOf, showingsOf } from './showings'

export type PoiEventsForPoi = {
  event: TipboardEvent
  /** those of today, including past ones */
  schedules: TipboardSchedule[]
  nextSchedule: TipboardSchedule | null
}

const none: PoiEventsForPoi[] = []

/** The events at a place today, sorted by their next start. Those that do not start again today come last. */
export function getEventsForPoi(poiId: string, index: EventsByPoi, now = new Date()): PoiEventsForPoi[] {
  const events = index.get(poiId)
  if (!events) return none
  const { start, end } = dayOf(now)
  return events
    .map((event) => {
      const today = showingsOf(event).filter(({ startsAt }) => startsAt >= start && startsAt < end)
      return { event, today, next: today.find(({ startsAt }) => startsAt >= now.getTime()) }
    })
    .filter(({ today }) => today.length)
    .sort((a, b) => (a.next?.startsAt ?? Number.MAX_VALUE) - (b.next?.startsAt ?? Number.MAX_VALUE))
    .map(({ event, today, next }) => ({
      event,
      schedules: today.map(({ schedule }) => schedule),
      nextSchedule: next?.schedule ?? null,
    }))
}
