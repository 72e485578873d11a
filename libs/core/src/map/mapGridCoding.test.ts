import { compressMapGrid, compressVenueMap, decompressMapGrid, decompressVenueMap } from './mapGridCoding'

test.each([
  [[[0, 0, 0, 1, 1, 0, 2, 2, 2, 2]], '[[[0,3],[1,2],[0,1],[2,4]]]'],
  [
    [
      [1, 1, 1],
      [1, 0, 1],
    ],
    '[[[1,3]],[[1,1],[0,1],[1,1]]]',
  ],
  [[[1, '1', true]], '[[[1,1],["1",1],[true,1]]]'],
  [[[], [5]], '[[],[[5,1]]]'],
  [[], '[]'],
])('encodes the grid %j as %s, and decodes it', (grid, coded) => {
  expect(JSON.stringify(compressMapGrid(grid))).toBe(coded)
  expect(decompressMapGrid(compressMapGrid(grid))).toEqual(grid)
})

test('keeps the other members of a map without a grid', () => {
  const map: { order: number; mapGrid?: unknown } = { order: 1 }
  expect(decompressVenueMap(compressVenueMap(map))).toEqual(map)
  expect(compressVenueMap(undefined)).toBeUndefined()
})
