import { chipsThatFit } from './chipsThatFit'

test.each([
  ['all', [50, 50, 50], 174, 3, false],
  ['three, but not with the pill for the rest', [50, 50, 50, 50, 50], 200, 2, true],
  ['two and the pill', [50, 50, 50, 50], 164, 2, true],
  ['the first one, cut', [100], 90, 1, false],
  ['the first one, cut, and the pill', [100, 10], 90, 1, true],
  ['the first one, cut, where too little of it would be left beside the pill', [100, 10], 80, 1, false],
  ['none', [], 90, 0, false],
])('of its chips a row shows %s', (_, widths, rowWidth, count, hasPill) => {
  expect(chipsThatFit(widths, rowWidth, 30)).toEqual({ count, hasPill })
})
