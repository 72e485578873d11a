import { MINIMUM_INTERVAL_IN_MINUTES } from '@core/location/locationIntervals'
import { describeFailure } from '@core/state/store/describeFailure'
import type { StoreApi } from '@core/state/store/store'
import { refreshAllVenueGeofencesAsync } from '@core/venues/venue'
import { checkPermission } from '@device/permission'

// named after the hook that calls it, like all that happens when the app comes to the front
const log = (what: string) => (error: unknown) => console.warn(`[useRefreshAuthOnAppState] ${what} failed`, describeFailure(error))

/**
 * Chooses the fences anew and tells the platform where the guest is, once his session is fresh. The platform is told again every quarter
 * of an hour, until the returned function is called.
 */
export function startLocationReporting(store: StoreApi, freshSession: Promise<void>): () => void {
  const begin = async () => {
    await freshSession
    store.dispatch(refreshAllVenueGeofencesAsync()).unwrap().catch(log('venue geofence refresh'))
    await reportLocation(store)
  }
  begin().catch(log('foreground refresh'))
  const timer = setInterval(() => reportLocation(store), MINIMUM_INTERVAL_IN_MINUTES * 60_000)
  return () => clearInterval(timer)
}

async function reportLocation(store: StoreApi) {
  try {
    if ((await checkPermission('location')) !== 'granted') return
    const { postCurrentLocation } = await import('@core/location/postCurrentLocation')
    await postCurrentLocation(store)
  } catch (error) {
    log('location post')(error)
  }
}
