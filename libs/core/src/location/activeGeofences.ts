import type { Coordinates } from '@device/distance'
import { getCurrentPosition } from '@device/location'
import { checkPermission } from '@device/permission'
import { getGeofencesContainingLocation } from './geofenceDistance'
import { isDynamicGeofence } from './geofenceSelection'
import type { GeofenceRegion } from './geofencing'
import { recalculateRegisteredGeofencesAsync } from './persistedGeofences'

const identifiersOf = (fences: GeofenceRegion[]) => fences.map(({ identifier }) => identifier)

/**
 * Does not refresh anything, despite its name: returns the identifiers of the geofences that contain this position, without the circle
 * around the device.
 */
export const refreshActiveGeofencesFromLocation = (position: Coordinates, fences: GeofenceRegion[]): string[] =>
  identifiersOf(getGeofencesContainingLocation(position, fences).filter((fence) => !isDynamicGeofence(fence)))

/**
 * For the hidden settings. Selects the geofences near the device again, registers them if the guest has allowed it, and returns the
 * identifiers of all selected ones and of those that contain the device.
 */
export async function refreshActiveGeofencesFromCurrentLocation() {
  const registered = await recalculateRegisteredGeofencesAsync()
  const mayLocate = (await checkPermission('location')) === 'granted'
  return {
    registeredGeofenceIds: identifiersOf(registered),
    activeGeofenceIds: mayLocate ? refreshActiveGeofencesFromLocation(await getCurrentPosition(), registered) : [],
  }
}
