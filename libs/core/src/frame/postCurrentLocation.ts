import type { StoreApi } from '@core/state/store'
import { postLocationDataAsync } from '@core/venues/locationReport'
import { recalculateRegisteredGeofencesAsync } from '@core/venues/persistedGeofences'
import { currentFix } from '@device/location'

export async function postCurrentLocation({ getState, dispatch }: StoreApi): Promise<void> {
  const { latitude, longitude, accuracy } = await currentFix()
  await postLocationDataAsync(getState(), dispatch, { lat: latitude, lon: longitude, horizontalAccuracy: accuracy ?? 0 })
  await recalculateRegisteredGeofencesAsync()
}
