import { selectVenueId, setAvailableVenues, setSelectedVenue, type VenueDescriptor } from '@core/state/content/venueSelection'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { useEffect } from 'react'

/** Tells the store which venues there are. An app with a single one is always inside it. */
export function useAvailableVenuesBootstrap(venues: VenueDescriptor[]) {
  const dispatch = useAppDispatcher()
  const selectedId = useAppSelector(selectVenueId)

  useEffect(() => {
    dispatch(setAvailableVenues(venues))
    const [only] = venues
    if (only && venues.length === 1 && selectedId !== only.venueId) dispatch(setSelectedVenue(only))
  }, [dispatch, venues, selectedId])
}
