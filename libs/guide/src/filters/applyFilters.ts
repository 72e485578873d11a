import { poiHasAnyCategory } from '../categories/categoriesOfPoi'
import type { TipboardPoi } from '../records/TipboardPoi'
import { readLiveStatus, readOperationalStatus } from '../status/resolvePoiStatus'
import type { FilterState } from './FilterAxis'
import { poiPassesAxis } from './poiPassesAxis'

export type FilterContext = {
  /** none mean all */
  selectedCategoryIds: string[]
  filterState: FilterState
  showOpenOnly?: boolean
  /** keeps only the places that have shows today, by the test below */
  hasEventsToday?: boolean
  poiHasEventsToday?: (poiId: string) => boolean
  poiHasEventWithin?: (poiId: string, hours: number) => boolean
}

/** A place that says nothing of itself is taken for open, and so is one that closes for a while. */
function isClosed(poi: TipboardPoi): boolean {
  const live = readLiveStatus(poi)
  return live !== undefined && readOperationalStatus(live) === 'CLOSED'
}

/** The places that fit, in their order. */
export function applyFilters({ pois, context }: { pois: TipboardPoi[]; context: FilterContext }): TipboardPoi[] {
  const { selectedCategoryIds, filterState, showOpenOnly, hasEventsToday, poiHasEventsToday } = context
  const axes = Object.values(filterState)
  return pois.filter(
    (poi) =>
      poiHasAnyCategory(poi, selectedCategoryIds) &&
      axes.every((axis) => poiPassesAxis(poi, axis, context)) &&
      !(showOpenOnly && isClosed(poi)) &&
      !(hasEventsToday && poiHasEventsToday && !poiHasEventsToday(poi.id)),
  )
}
