import { isLevelOneCategory } from '../categories/isLevelOneCategory'
import type { TipboardPoi } from '../records/TipboardPoi'
import type { EventsByPoi } from './indexEventsByPoi'
import { poiHasEventsToday } from './poiHasEvents'

/** The category of most places with a show today; the first one if several have equally many. */
export function findEventDominantCategoryId(pois: TipboardPoi[], index: EventsByPoi, now = new Date()): string | null {
  const counts = new Map<string, number>()
  for (const { id, displayCategories } of pois) {
    const category = poiHasEventsToday(id, index, now) ? displayCategories?.find(isLevelOneCategory)?.id : undefined
    if (category) counts.set(category, (counts.get(category) ?? 0) + 1)
  }
  const most = Math.max(...counts.values())
  return [...counts].find(([, count]) => count === most)?.[0] ?? null
}
