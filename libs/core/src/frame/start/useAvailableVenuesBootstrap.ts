import { selectVenueId, setAvailableVenues, setSelectedVenue, type VenueDescriptor } from '@core/state/content/venueSelection'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { useEffect } from 'react'

/** Puts the available venues into the store. If there is only one, keeps it selected. */
export function useAvailableVenuesBootstrap(venues: VenueDescriptor[]) {
  const dispatch = useAppDispatcher()
  const selectedId = useAppSelector(selectVenueId)

  useEffect(() => {
    dispatch(setAvailableVenues(venues))
    const [onlyVenue] = venues
    if (onlyVenue && venues.length === 1 && selectedId !== onlyVenue.venueId) dispatch(setSelectedVenue(onlyVenue))
  }, [dispatch, venues, selectedId])
}
