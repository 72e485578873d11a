/** South-west corner, then north-east: latitude and longitude in degrees. */
export type MapBounds = [[south: number, west: number], [north: number, east: number]]

/** A point on the map's image, with coordinates from 0 to 1, and its position on the earth. */
export type PositionMarker = { position: { x: number; y: number }; latLon: { lat: number; lon: number } }

type Triple = [number, number, number]

const determinant = ([a1, a2, a3]: Triple, [b1, b2, b3]: Triple, [c1, c2, c3]: Triple) =>
  a1 * (b2 * c3 - b3 * c2) - b1 * (a2 * c3 - a3 * c2) + c1 * (a2 * b3 - a3 * b2)

/**
 * Returns the bounding box of the map's image on the earth, calculated from the first three markers. Returns null if there are fewer or
 * they lie on one line.
 */
export function computeMapBounds([first, second, third]: PositionMarker[]): MapBounds | null {
  if (!first || !second || !third) return null
  const each = (read: (marker: PositionMarker) => number): Triple => [read(first), read(second), read(third)]
  const x = each(({ position }) => position.x)
  const y = each(({ position }) => position.y)
  const ones: Triple = [1, 1, 1]
  const area = determinant(x, y, ones)
  if (!(Math.abs(area) >= 1e-10)) return null

  /** Extrapolates values at the three markers to the four corners of the image, assuming that they change linearly (Cramer's rule). */
  const atCorners = (values: Triple) => {
    const alongX = determinant(values, y, ones) / area
    const alongY = determinant(x, values, ones) / area
    const origin = determinant(x, y, values) / area
    return [origin, origin + alongX, origin + alongY, origin + alongX + alongY]
  }
  const latitudes = atCorners(each(({ latLon }) => latLon.lat))
  const longitudes = atCorners(each(({ latLon }) => latLon.lon))
  return [
    [Math.min(...latitudes), Math.min(...longitudes)],
    [Math.max(...latitudes), Math.max(...longitudes)],
  ]
}
