import { useMemo } from 'react'
import { buildCategoryTabs } from '../categories/buildCategoryTabs'
import { poiHasAnyCategory } from '../categories/categoriesOfPoi'
import { applyFilters } from '../filters/applyFilters'
import { buildEventAxes } from '../filters/buildEventAxes'
import { buildFilterAxes } from '../filters/buildFilterAxes'
import { dropUnavailable } from '../filters/dropUnavailable'
import type { FilterState } from '../filters/FilterAxis'
import { groupPois } from '../order/groupPois'
import { poiDistanceFromGuestMetres } from '../order/poiDistanceFromGuestMetres'
import { type PoiSortKey, sortPois } from '../order/sortPois'
import type { TipboardPoi } from '../records/TipboardPoi'
import { getEventsForPoi } from '../shows/getEventsForPoi'
import { indexEventsByPoi } from '../shows/indexEventsByPoi'
import { poiHasEventsToday, poiHasEventWithin } from '../shows/poiHasEvents'
import { resolvePoiStatus } from '../status/resolvePoiStatus'
import { memoize } from './memoize'
import type { PoiListProps } from './PoiListProps'

/** What the guest has selected. */
export type Choice = { categoryIds: string[]; filterState: FilterState; sortKey: PoiSortKey }

type PlacesProps = Pick<PoiListProps, 'pois' | 'events' | 'config' | 'categoryIdsOverride' | 'userLocation'>

/**
 * Filters, sorts and groups the places. Each step has a `useMemo` of its own: React Compiler would cache all steps as one, and would repeat
 * them when a sheet opens or the location changes.
 */
export function usePlaces({ pois, events, config, categoryIdsOverride, userLocation }: PlacesProps, choice: Choice, now: Date) {
  const { categoryIds, sortKey } = choice
  const offeredIds = categoryIdsOverride?.length ? categoryIdsOverride : config.categoryIds
  const { colorIntervals } = config.features?.waitTimes ?? {}
  const { filters, groupBy = null } = config

  const scope = useMemo(() => (offeredIds?.length ? pois.filter((poi) => poiHasAnyCategory(poi, offeredIds)) : pois), [pois, offeredIds])
  const tabs = useMemo(() => buildCategoryTabs(scope, offeredIds), [scope, offeredIds])
  const index = useMemo(() => indexEventsByPoi(events), [events])
  const statusOf = useMemo(() => memoize((poi: TipboardPoi) => resolvePoiStatus(poi, { colorIntervals })), [colorIntervals])
  const eventsOf = useMemo(() => memoize((poi: TipboardPoi) => getEventsForPoi(poi.id, index, now)), [index, now])

  const ofTab = useMemo(
    () => applyFilters({ pois: scope, context: { selectedCategoryIds: categoryIds, filterState: {} } }),
    [scope, categoryIds],
  )
  // the slowest step: separate, because it does not depend on the time
  const placeAxes = useMemo(() => buildFilterAxes(ofTab, filters), [ofTab, filters])
  const axes = useMemo(
    () => [...placeAxes, ...buildEventAxes(ofTab, (poiId) => poiHasEventsToday(poiId, index, now))],
    [placeAxes, ofTab, index, now],
  )
  const filterState = useMemo(() => dropUnavailable(axes, choice.filterState), [axes, choice.filterState])

  const filtered = useMemo(() => {
    const context = {
      selectedCategoryIds: categoryIds,
      filterState,
      poiHasEventsToday: (poiId: string) => poiHasEventsToday(poiId, index, now),
      poiHasEventWithin: (poiId: string, hours: number) => poiHasEventWithin(poiId, index, hours, now),
    }
    return applyFilters({ pois: scope, context })
  }, [scope, categoryIds, filterState, index, now])

  // only this order depends on the location: otherwise every new position would sort all places again
  const from = sortKey === 'distance' ? userLocation : undefined
  const sorted = useMemo(() => {
    const getDistance = from && ((poi: TipboardPoi) => poiDistanceFromGuestMetres(poi, from))
    return sortPois(filtered, sortKey, { resolveStatus: statusOf, getEvents: eventsOf, getDistance })
  }, [filtered, sortKey, statusOf, eventsOf, from])
  const groups = useMemo(() => groupPois(sorted, groupBy, statusOf), [sorted, groupBy, statusOf])

  return { offeredIds, scope, tabs, index, statusOf, eventsOf, axes, filterState, sorted, groups }
}
