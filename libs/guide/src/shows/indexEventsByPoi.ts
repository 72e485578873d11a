import type { TipboardEvent } from '../records/TipboardEvent'

/** The events at each place, by the place's id, in their original order. */
export type EventsByPoi = Map<string, TipboardEvent[]>

export function indexEventsByPoi(events: TipboardEvent[] = []): EventsByPoi {
  const index: EventsByPoi = new Map()
  for (const event of events) {
    for (const { id } of event.associatedPois ?? []) {
      if (!id) continue
      const others = index.get(id)
      if (others) others.push(event)
      else index.set(id, [event])
    }
  }
  return index
}
