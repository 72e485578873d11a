import type { GeofenceRegion } from './geofencing'

/** Degrees. */
export type Place = { latitude: number; longitude: number }

const earthDiameter = 12_742_000
const radians = (degrees: number) => (degrees * Math.PI) / 180

/** On a sphere, by the haversine formula. */
export function getDistanceInMetres(from: Place, to: Place): number {
  const north = Math.sin(radians(to.latitude - from.latitude) / 2) ** 2
  const east = Math.sin(radians(to.longitude - from.longitude) / 2) ** 2
  const h = north + Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude)) * east
  return earthDiameter * Math.atan2(Math.sqrt(h), Math.sqrt(1 - h))
}

/** 0 inside. */
export const getDistanceToGeofenceBoundaryInMetres = (place: Place, fence: GeofenceRegion): number =>
  Math.max(0, getDistanceInMetres(place, fence) - (fence.radius ?? 0))

/** Fences also come from the service and from storage. */
export const hasValidCircle = ({ latitude, longitude, radius }: GeofenceRegion): boolean =>
  [latitude, longitude, radius].every((value) => typeof value === 'number')

export const isLocationInsideGeofence = (place: Place, fence: GeofenceRegion): boolean =>
  hasValidCircle(fence) && getDistanceInMetres(place, fence) <= fence.radius

export const getGeofencesContainingLocation = (place: Place, fences: GeofenceRegion[]): GeofenceRegion[] =>
  fences.filter((fence) => isLocationInsideGeofence(place, fence))
