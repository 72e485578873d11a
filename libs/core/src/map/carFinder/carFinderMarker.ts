import type { Position } from '@device/location'

/** Where the car stands; one for each install. */
export type CarFinderMarker = {
  longitude: number
  latitude: number
  /** in ms since 1970 */
  timeSaved: number
}

export const CAR_FINDER_STORAGE_KEY = 'car-finder-storage'

/** In metres: with less a guest would look for his car in the wrong row. */
export const REQUIRED_ACCURACY = 50

export const isPositionAccurateEnoughToSave = ({ accuracy }: Pick<Position, 'accuracy'>): boolean =>
  accuracy !== null && accuracy <= REQUIRED_ACCURACY

export const toCarFinderMarker = ({ longitude, latitude }: Pick<Position, 'longitude' | 'latitude'>): CarFinderMarker => ({
  longitude,
  latitude,
  timeSaved: Date.now(),
})

export function isCarFinderMarker(value: unknown): value is CarFinderMarker {
  const { longitude, latitude, timeSaved } = (value ?? {}) as Partial<CarFinderMarker>
  return [longitude, latitude, timeSaved].every(Number.isFinite)
}
