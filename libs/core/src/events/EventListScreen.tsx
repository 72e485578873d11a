import {
  fetchEventCategoriesAsync,
  fetchEventsAsync,
  selectAllEvents,
  selectEventCategories,
  selectFeaturedEventsHydrated,
  selectTrendingEventsHydrated,
} from '@core/points/event'
import { navigateToEventDetail } from '@core/points/navigation'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { useFloatingTabBarBottomOffset } from '@core/ui/tabs/tabBarVisibility'
import { useWayBackIntoVenue } from '@core/venues/useWayBackIntoVenue'
import { EventListView } from '@events/list/EventListView'
import type { EventListFilters } from '@events/list/eventFilters'
import type { EventSortKey } from '@events/list/eventSort'
import { useEffect, useState } from 'react'
import { resolveHeroEvents } from './resolveHeroEvents'
import { useEventLook } from './useEventLook'

/** What is on in the venue. */
export function EventListScreen() {
  const dispatch = useAppDispatcher()
  const events = useAppSelector(selectAllEvents)
  const categories = useAppSelector(selectEventCategories)
  const featured = useAppSelector(selectFeaturedEventsHydrated)
  const trending = useAppSelector(selectTrendingEventsHydrated)
  const [filters, setFilters] = useState<EventListFilters>({ categoryIds: [], date: { kind: 'all' } })
  const [sort, setSort] = useState<EventSortKey>('date')
  const { bottomOffset } = useFloatingTabBarBottomOffset()
  useWayBackIntoVenue()

  useEffect(() => {
    dispatch(fetchEventsAsync())
    dispatch(fetchEventCategoriesAsync())
  }, [dispatch])

  return (
    <EventListView
      {...useEventLook()}
      events={events}
      heroEvents={resolveHeroEvents('promoted', events, featured, trending)}
      pageHeroTitle=""
      categories={categories}
      filters={filters}
      onFiltersChange={setFilters}
      sort={sort}
      onSortChange={setSort}
      onEventPress={({ id }) => {
        const event = events.find((known) => known.id === id)
        if (event) navigateToEventDetail(event)
      }}
      layout="sections"
      bottomInset={bottomOffset}
    />
  )
}
