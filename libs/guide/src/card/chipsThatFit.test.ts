import { chipsThatFit } from './chipsThatFit'

test.each([
  ['all chips', [50, 50, 50], 174, 3, false],
  ['two chips and the count of the others, which a third chip would leave no room for', [50, 50, 50, 50, 50], 200, 2, true],
  ['two chips and the count, which just fits', [50, 50, 50, 50], 164, 2, true],
  ['the first chip, truncated', [100], 90, 1, false],
  ['the first chip, truncated, and the count', [100, 10], 90, 1, true],
  ['only the first chip if the count would leave too little of it', [100, 10], 80, 1, false],
  ['no chips', [], 90, 0, false],
])('a row shows %s', (_, widths, rowWidth, count, hasRestCount) => {
  expect(chipsThatFit(widths, rowWidth, 30)).toEqual({ count, hasRestCount })
})
