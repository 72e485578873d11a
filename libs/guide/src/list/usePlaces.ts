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
  const offeredCategoryIds = categoryIdsOverride?.length ? categoryIdsOverride : config.categoryIds
  const { colorIntervals } = config.features?.waitTimes ?? {}
  const { filters, groupBy = null } = config

  const offeredPois = useMemo(
    () => (offeredCategoryIds?.length ? pois.filter((poi) => poiHasAnyCategory(poi, offeredCategoryIds)) : pois),
    [pois, offeredCategoryIds],
  )
  const tabs = useMemo(() => buildCategoryTabs(offeredPois, offeredCategoryIds), [offeredPois, offeredCategoryIds])
  const eventsByPoi = useMemo(() => indexEventsByPoi(events), [events])
  const statusOf = useMemo(() => memoize((poi: TipboardPoi) => resolvePoiStatus(poi, { colorIntervals })), [colorIntervals])
  const eventsOf = useMemo(() => memoize((poi: TipboardPoi) => getEventsForPoi(poi.id, eventsByPoi, now)), [eventsByPoi, now])

  const poisOfTab = useMemo(
    () => applyFilters({ pois: offeredPois, context: { selectedCategoryIds: categoryIds, filterState: {} } }),
    [offeredPois, categoryIds],
  )
  // the slowest step: separate, because it does not depend on the time
  const placeAxes = useMemo(() => buildFilterAxes(poisOfTab, filters), [poisOfTab, filters])
  const axes = useMemo(
    () => [...placeAxes, ...buildEventAxes(poisOfTab, (poiId) => poiHasEventsToday(poiId, eventsByPoi, now))],
    [placeAxes, poisOfTab, eventsByPoi, now],
  )
  const filterState = useMemo(() => dropUnavailable(axes, choice.filterState), [axes, choice.filterState])

  const filtered = useMemo(() => {
    const context = {
      selectedCategoryIds: categoryIds,
      filterState,
      poiHasEventsToday: (poiId: string) => poiHasEventsToday(poiId, eventsByPoi, now),
      poiHasEventWithin: (poiId: string, hours: number) => poiHasEventWithin(poiId, eventsByPoi, hours, now),
    }
    return applyFilters({ pois: offeredPois, context })
  }, [offeredPois, categoryIds, filterState, eventsByPoi, now])

  // only this order depends on the location: otherwise every new position would sort all places again
  const guestLocation = sortKey === 'distance' ? userLocation : undefined
  const sorted = useMemo(() => {
    const getDistance = guestLocation && ((poi: TipboardPoi) => poiDistanceFromGuestMetres(poi, guestLocation))
    return sortPois(filtered, sortKey, { resolveStatus: statusOf, getEvents: eventsOf, getDistance })
  }, [filtered, sortKey, statusOf, eventsOf, guestLocation])
  const groups = useMemo(() => groupPois(sorted, groupBy, statusOf), [sorted, groupBy, statusOf])

  return { offeredCategoryIds, offeredPois, tabs, eventsByPoi, statusOf, eventsOf, axes, filterState, sorted, groups }
}
