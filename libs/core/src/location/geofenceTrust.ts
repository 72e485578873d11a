import type { GeofenceCrossing } from '@device/background'
import { type Coordinates, getDistanceInMetres } from '@device/distance'
import type { Position } from '@device/location'
import type { GeofenceRegion } from './geofencing'

const minBufferMetres = 50
const maxBufferMetres = 150

/** Phones sometimes report false events. Returns false if the position is clearly on the other side of the geofence's boundary. */
export function shouldTrustGeofenceEvent(
  type: GeofenceCrossing['type'],
  position: Coordinates & Pick<Position, 'accuracy'>,
  fence?: GeofenceRegion,
): boolean {
  if (!fence) return true
  const bufferMetres = Math.min(Math.max(position.accuracy ?? 0, minBufferMetres), maxBufferMetres)
  const metresOutside = getDistanceInMetres(position, fence) - (fence.radius ?? 0)
  return type === 'enter' ? metresOutside <= bufferMetres : metresOutside > -bufferMetres
}
