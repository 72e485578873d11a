import { getDistanceInMetres } from '@device/distance'

export type Position = { lat: number; lon: number }

/** The distance in a straight line. */
export const haversineMetres = (a: Position, b: Position): number =>
  getDistanceInMetres({ latitude: a.lat, longitude: a.lon }, { latitude: b.lat, longitude: b.lon })
