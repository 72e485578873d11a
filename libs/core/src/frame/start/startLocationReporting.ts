import { MINIMUM_INTERVAL_IN_MINUTES } from '@core/location/locationIntervals'
import { describeFailure } from '@core/state/store/describeFailure'
import type { StoreApi } from '@core/state/store/store'
import { refreshAllVenueGeofencesAsync } from '@core/venues/venue'
import { checkPermission } from '@device/permission'

// the log uses the name of the hook that calls this
const logFailure = (what: string) => (error: unknown) => console.warn(`[useRefreshAuthOnAppState] ${what} failed`, describeFailure(error))

/**
 * Registers the geofences again and reports the guest's location, after the session has been refreshed. Repeats the report every 15 minutes
 * until the returned function is called.
 */
export function startLocationReporting(store: StoreApi, sessionRefresh: Promise<void>): () => void {
  const refreshAndReport = async () => {
    await sessionRefresh
    store.dispatch(refreshAllVenueGeofencesAsync()).unwrap().catch(logFailure('venue geofence refresh'))
    await reportLocation(store)
  }
  refreshAndReport().catch(logFailure('foreground refresh'))
  const timer = setInterval(() => reportLocation(store), MINIMUM_INTERVAL_IN_MINUTES * 60_000)
  return () => clearInterval(timer)
}

async function reportLocation(store: StoreApi) {
  try {
    if ((await checkPermission('location')) !== 'granted') return
    const { postCurrentLocation } = await import('@core/location/postCurrentLocation')
    await postCurrentLocation(store)
  } catch (error) {
    logFailure('location post')(error)
  }
}
