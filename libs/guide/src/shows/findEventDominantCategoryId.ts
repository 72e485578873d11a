import { isLevelOneCategory } from '../categories/isLevelOneCategory'
import type { TipboardPoi } from '../records/TipboardPoi'
import type { EventsByPoi } from './indexEventsByPoi'
import { poiHasEventsToday } from './poiHasEvents'

/** The main category with the most places that have a show today. If several have equally many, the one of the first such place. */
export function findEventDominantCategoryId(pois: TipboardPoi[], index: EventsByPoi, now = new Date()): string | null {
  const counts = new Map<string, number>()
  for (const { id, displayCategories } of pois) {
    const category = poiHasEventsToday(id, index, now) ? displayCategories?.find(isLevelOneCategory)?.id : undefined
    if (category) counts.set(category, (counts.get(category) ?? 0) + 1)
  }
  const most = Math.max(...counts.values())
  return [...counts].find(([, count]) => count === most)?.[0] ?? null
}
