import { computeMapBounds } from './mapBounds'

const marker = (x: number, y: number, lat: number, lon: number) => ({ position: { x, y }, latLon: { lat, lon } })

test.each([
  [
    'markers at its corners',
    [marker(0, 0, 10, 20), marker(1, 0, 10, 21), marker(0, 1, 11, 20)],
    [
      [10, 20],
      [11, 21],
    ],
  ],
  [
    'markers inside it',
    [marker(0.5, 0.5, 39.2, -103.9), marker(0.75, 0.5, 39.2, -103.8), marker(0.5, 0.25, 39.3, -103.9)],
    [
      [39, -104.1],
      [39.4, -103.7],
    ],
  ],
  ['markers on one line (no bounds)', [marker(0, 0, 10, 20), marker(0.5, 0.5, 10, 21), marker(1, 1, 11, 20)], null],
  ['only two markers (no bounds)', [marker(0, 0, 10, 20), marker(1, 0, 10, 21)], null],
])('computes the bounds of a map with %s', (_, markers, bounds) => {
  const rounded = computeMapBounds(markers)?.map((corner) => corner.map((degrees) => Number(degrees.toFixed(6))))
  expect(rounded ?? null).toEqual(bounds)
})
