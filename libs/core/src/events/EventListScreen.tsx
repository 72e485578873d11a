import {
  fetchEventCategoriesAsync,
  fetchEventsAsync,
  selectAllEvents,
  selectAreEventsLoaded,
  selectEventCategories,
  selectFeaturedEventsHydrated,
  selectTrendingEventsHydrated,
} from '@core/points/event'
import { navigateToEventDetail } from '@core/points/navigation'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { InlineError } from '@core/ui/InlineError'
import { LoadingState } from '@core/ui/LoadingState'
import { useFloatingTabBarBottomOffset } from '@core/ui/tabs/tabBarVisibility'
import { useReturnToVenue } from '@core/venues/useReturnToVenue'
import { EventListView } from '@events/list/EventListView'
import type { EventListFilters } from '@events/list/eventFilters'
import type { EventSortKey } from '@events/list/eventSort'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { resolveHeroEvents } from './resolveHeroEvents'
import { useEventLook } from './useEventLook'

export function EventListScreen() {
  const dispatch = useAppDispatcher()
  const areEventsLoaded = useAppSelector(selectAreEventsLoaded)
  const events = useAppSelector(selectAllEvents)
  const categories = useAppSelector(selectEventCategories)
  const featured = useAppSelector(selectFeaturedEventsHydrated)
  const trending = useAppSelector(selectTrendingEventsHydrated)
  const [filters, setFilters] = useState<EventListFilters>({ categoryIds: [], date: { kind: 'all' } })
  const [sort, setSort] = useState<EventSortKey>('date')
  const [isLoading, setLoading] = useState(true)
  const look = useEventLook()
  const { bottomOffset } = useFloatingTabBarBottomOffset()
  useReturnToVenue()

  useEffect(() => {
    dispatch(fetchEventsAsync()).finally(() => setLoading(false))
    dispatch(fetchEventCategoriesAsync())
  }, [dispatch])

  if (!areEventsLoaded) return <NoEventsYet isLoading={isLoading} bottomOffset={bottomOffset} />
  return (
    <EventListView
      {...look}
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

/** Shown until events have been loaded once: an empty list would claim that there are none. */
const NoEventsYet = ({ isLoading, bottomOffset }: { isLoading: boolean; bottomOffset: number }) => (
  <View className="flex-1 bg-canvas">
    {isLoading ? (
      <LoadingState coveredHeight={bottomOffset} />
    ) : (
      <View className="p-4">
        <InlineError text={{ component: 'Events', element: 'errorText', textId: 'EventsCurrentlyUnavailable' }} />
      </View>
    )}
  </View>
)
