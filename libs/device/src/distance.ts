/** In degrees. */
export type Coordinates = { latitude: number; longitude: number }

const earthDiameterMetres = 12_742_000
const radians = (degrees: number) => (degrees * Math.PI) / 180

/** Straight-line distance, by the haversine formula. */
export function getDistanceInMetres(from: Coordinates, to: Coordinates): number {
  const north = Math.sin(radians(to.latitude - from.latitude) / 2) ** 2
  const east = Math.sin(radians(to.longitude - from.longitude) / 2) ** 2
  const h = north + Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude)) * east
  return earthDiameterMetres * Math.atan2(Math.sqrt(h), Math.sqrt(1 - h))
}
