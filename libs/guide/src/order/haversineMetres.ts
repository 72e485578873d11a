export type Position = { lat: number; lon: number }

const toRadians = (degrees: number) => (degrees * Math.PI) / 180

/** As the crow flies. */
export function haversineMetres(a: Position, b: Position): number {
  const [latA, latB] = [toRadians(a.lat), toRadians(b.lat)]
  const h = Math.sin((latB - latA) / 2) ** 2 + Math.cos(latA) * Math.cos(latB) * Math.sin(toRadians(b.lon - a.lon) / 2) ** 2
  return 12_742_000 * Math.asin(Math.sqrt(h))
}
