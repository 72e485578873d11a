import { selectAvailableVenues, setSelectedVenue } from '@core/state/content/venueSelection'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { showRoot } from '@core/ui/ways/navigationRef'

/** The venue that a card is about, and the way into it. Nothing for one that the app does not offer. */
export function useEnterVenue(venueId?: string) {
  const dispatch = useAppDispatcher()
  const venue = useAppSelector(selectAvailableVenues).find((available) => available.venueId === venueId)
  if (!venue) return undefined
  return {
    venue,
    enter() {
      dispatch(setSelectedVenue(venue))
      showRoot('MainTabs')
    },
  }
}
