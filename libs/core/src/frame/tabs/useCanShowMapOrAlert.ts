import { selectWebMapVenueConfig } from '@core/state/content/venueSelection'
import { showNoInternetAlert } from '@core/state/session/showNoInternetAlert'
import { useInternetAvailability } from '@core/state/session/useInternetAvailability'
import { useAppSelector } from '@core/state/store/store'

/** Returns a function that checks whether the map can open now, and shows an alert if not. */
export function useCanShowMapOrAlert() {
  const { isConnected } = useInternetAvailability()
  const isOfflineCapable = useAppSelector(selectWebMapVenueConfig)?.offlineCapable
  return () => {
    if (isConnected || isOfflineCapable) return true
    showNoInternetAlert()
    return false
  }
}
