import { selectWebMapVenueConfig } from '@core/state/content/venueSelection'
import { showNoInternetAlert } from '@core/state/session/showNoInternetAlert'
import { useInternetAvailability } from '@core/state/session/useInternetAvailability'
import { useAppSelector } from '@core/state/store/store'

/** Whether the map can open at this moment; the guest is told if it cannot. */
export function useCanShowMap() {
  const { isConnected } = useInternetAvailability()
  const isOfflineCapable = useAppSelector(selectWebMapVenueConfig)?.offlineCapable
  return () => {
    if (isConnected || isOfflineCapable) return true
    showNoInternetAlert()
    return false
  }
}
