import { startOfLocalDay } from '../times/localDays'
import { useNow } from '../times/now'
import type { EventListViewProps } from './EventListViewProps'
import { applyEventFilters } from './eventFilters'
import { flatRows, sectionRows } from './eventRows'
import { filterEventsBySearch } from './eventSearch'
import { buildEventSections, findActiveCategory } from './eventSections'
import { applyEventSort } from './eventSort'

/** Filters, searches and sorts the events, and returns the rows of the list. */
export function useEventRows(
  { events, categories, filters, categoryIdsOverride, sort = 'date', layout, userLocation, poiLookup }: EventListViewProps,
  query: string,
) {
  // the start of the day, so that the rows are computed again at midnight, not every minute
  const today = startOfLocalDay(useNow()).getTime()
  const distanceInputs = { userLocation, poiLookup }
  const categoryIds = categoryIdsOverride?.length ? categoryIdsOverride : filters.categoryIds
  const filtered = applyEventFilters(events, { ...filters, categoryIds }, distanceInputs, new Date(today))
  const sorted = applyEventSort(filterEventsBySearch(filtered, query), sort, distanceInputs)
  const sections = buildEventSections(sorted, categories)
  const activeCategory = findActiveCategory(categoryIds, sections, categories, events)
  return {
    rows: layout === 'sections' && !activeCategory ? sectionRows(sections, categoryIds) : flatRows(sorted),
    activeCategory,
    hasCategoryFilter: categoryIds.length > 0,
  }
}
