import type { FenceEvent } from '@device/background'
import { getDistanceInMetres, type Place } from '@device/distance'
import type { Fix } from '@device/location'
import type { GeofenceRegion } from './geofencing'

const leastBuffer = 50
const widestBuffer = 150

/** Phones tell of crossings that never were: a position well on the other side of the border speaks against one. */
export function shouldTrustGeofenceEvent(type: FenceEvent['type'], place: Place & Pick<Fix, 'accuracy'>, fence?: GeofenceRegion): boolean {
  if (!fence) return true
  const buffer = Math.min(Math.max(place.accuracy ?? 0, leastBuffer), widestBuffer)
  const beyondBorder = getDistanceInMetres(place, fence) - (fence.radius ?? 0)
  return type === 'enter' ? beyondBorder <= buffer : beyondBorder > -buffer
}
