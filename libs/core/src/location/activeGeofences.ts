import type { Place } from '@device/distance'
import { getCurrentPosition } from '@device/location'
import { checkPermission } from '@device/permission'
import { getGeofencesContainingLocation } from './geofenceDistance'
import { isDynamicGeofence } from './geofenceSelection'
import type { GeofenceRegion } from './geofencing'
import { recalculateRegisteredGeofencesAsync } from './persistedGeofences'

const identifiersOf = (fences: GeofenceRegion[]) => fences.map(({ identifier }) => identifier)

/** Refreshes nothing: gives the identifiers of the fences around a place, without the circle that goes with the device. */
export const refreshActiveGeofencesFromLocation = (place: Place, fences: GeofenceRegion[]): string[] =>
  identifiersOf(getGeofencesContainingLocation(place, fences).filter((fence) => !isDynamicGeofence(fence)))

/** For the hidden settings: what the phone watches, and which of that the device is in. */
export async function refreshActiveGeofencesFromCurrentLocation() {
  const registered = await recalculateRegisteredGeofencesAsync()
  const mayLocate = (await checkPermission('location')) === 'granted'
  return {
    registeredGeofenceIds: identifiersOf(registered),
    activeGeofenceIds: mayLocate ? refreshActiveGeofencesFromLocation(await getCurrentPosition(), registered) : [],
  }
}
