import type { Position } from '@device/location'

/** The pin on the car finder's map: the car's saved location (one per installation) or, before saving, the guest's position. */
export type CarFinderMarker = {
  longitude: number
  latitude: number
  /** timestamp in ms */
  timeSaved: number
}

export const CAR_FINDER_STORAGE_KEY = 'car-finder-storage'

/** In metres. With a less accurate position, guests would look for their car in the wrong row. */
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
