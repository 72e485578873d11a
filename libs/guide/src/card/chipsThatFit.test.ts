import { chipsThatFit } from './chipsThatFit'

test.each([
  ['all', [50, 50, 50], 174, 3],
  ['three, but not with the pill for the rest', [50, 50, 50, 50, 50], 200, 2],
  ['two and the pill', [50, 50, 50, 50], 164, 2],
  ['the pill alone', [100, 10], 90, 0],
])('%s of these chips have room', (_, widths, rowWidth, count) => {
  expect(chipsThatFit(widths, rowWidth)).toBe(count)
})
