import type { StoreApi } from '@core/state/store/store'
import { getCurrentPosition } from '@device/location'
import { postLocationDataAsync } from './locationReport'
import { recalculateRegisteredGeofencesAsync } from './persistedGeofences'

/** Reports the current position and registers the geofences near it. */
export async function postCurrentLocation({ getState, dispatch }: StoreApi): Promise<void> {
  const { latitude, longitude, accuracy } = await getCurrentPosition()
  await postLocationDataAsync(getState(), dispatch, { lat: latitude, lon: longitude, horizontalAccuracy: accuracy ?? 0 })
  await recalculateRegisteredGeofencesAsync()
}
