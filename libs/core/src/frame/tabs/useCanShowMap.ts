import { selectWebMapVenueConfig } from '@core/state/content/venueSelection'
import { tellNoInternet } from '@core/state/session/tellNoInternet'
import { useInternetAvailability } from '@core/state/session/useInternetAvailability'
import { useAppSelector } from '@core/state/store/store'

/** Whether the map can open at this moment; the guest is told if it cannot. */
export function useCanShowMap() {
  const { isConnected } = useInternetAvailability()
  const isOfflineCapable = useAppSelector(selectWebMapVenueConfig)?.offlineCapable
  return () => {
    if (isConnected || isOfflineCapable) return true
    tellNoInternet()
    return false
  }
}
