import { type Coordinates, getDistanceInMetres } from '@device/distance'
import type { GeofenceRegion } from './geofencing'

/** Returns 0 inside the geofence. */
export const getDistanceToGeofenceBoundaryInMetres = (position: Coordinates, fence: GeofenceRegion): number =>
  Math.max(0, getDistanceInMetres(position, fence) - (fence.radius ?? 0))

/** Geofences also come from the platform and from storage, where a number may be missing. */
export const hasValidCircle = ({ latitude, longitude, radius }: GeofenceRegion): boolean =>
  [latitude, longitude, radius].every((value) => typeof value === 'number')

export const isLocationInsideGeofence = (position: Coordinates, fence: GeofenceRegion): boolean =>
  hasValidCircle(fence) && getDistanceInMetres(position, fence) <= fence.radius

export const getGeofencesContainingLocation = (position: Coordinates, fences: GeofenceRegion[]): GeofenceRegion[] =>
  fences.filter((fence) => isLocationInsideGeofence(position, fence))
