import type { StoreApi } from '@core/state/store/store'
import { getCurrentPosition } from '@device/location'
import { postLocationDataAsync } from './locationReport'
import { recalculateRegisteredGeofencesAsync } from './persistedGeofences'

/** Reports where the guest is, and has the phone watch the fences that matter there. */
export async function postCurrentLocation({ getState, dispatch }: StoreApi): Promise<void> {
  const { latitude, longitude, accuracy } = await getCurrentPosition()
  await postLocationDataAsync(getState(), dispatch, { lat: latitude, lon: longitude, horizontalAccuracy: accuracy ?? 0 })
  await recalculateRegisteredGeofencesAsync()
}
