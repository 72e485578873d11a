import type { Park } from './park'

const metresPerDegree = 111_195

/** Converts a position on the park's map to latitude and longitude. The map covers the square around the park's circle. */
export function positionIn({ circle }: Park, [x, y]: [x: number, y: number]) {
  const north = circle.radius / metresPerDegree
  const east = north / Math.cos((circle.latitude * Math.PI) / 180)
  return { lat: circle.latitude + north * (1 - y / 50), lon: circle.longitude + east * (x / 50 - 1) }
}
