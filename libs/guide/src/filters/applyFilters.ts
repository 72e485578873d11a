import { poiHasAnyCategory } from '../categories/categoriesOfPoi'
import type { TipboardPoi } from '../records/TipboardPoi'
import { readLiveStatus, readOperationalStatus } from '../status/resolvePoiStatus'
import type { FilterState } from './FilterAxis'
import { poiPassesAxis } from './poiPassesAxis'

export type FilterContext = {
  /** empty for all categories */
  selectedCategoryIds: string[]
  filterState: FilterState
  showOpenOnly?: boolean
  /** keeps only places with shows today, according to `poiHasEventsToday` */
  hasEventsToday?: boolean
  poiHasEventsToday?: (poiId: string) => boolean
  poiHasEventWithin?: (poiId: string, hours: number) => boolean
}

/** Places without live data and places that are closed temporarily count as open. */
function isClosed(poi: TipboardPoi): boolean {
  const live = readLiveStatus(poi)
  return live !== undefined && readOperationalStatus(live) === 'CLOSED'
}

/** The places that pass all filters, in their original order. */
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
