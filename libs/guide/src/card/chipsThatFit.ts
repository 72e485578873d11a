const gap = 12
const overflowPill = 40

/**
 * How many chips of these widths stand in a row, and whether a pill with the number of the rest ("+3") has room beside them. The first
 * chip always stands there, cut if need be, since a number alone says nothing of a place. Where less than `leastWidth` of it would be
 * left beside the pill, the pill is left out.
 */
export function chipsThatFit(widths: number[], rowWidth: number, leastWidth: number): { count: number; hasPill: boolean } {
  const widthOf = (count: number) => widths.slice(0, count).reduce((sum, width) => sum + width, 0) + gap * Math.max(0, count - 1)
  let count = 0
  while (count < widths.length && widthOf(count + 1) <= rowWidth) count++
  if (count === widths.length) return { count, hasPill: false }
  while (count > 1 && widthOf(count) + gap + overflowPill > rowWidth) count--
  if (count > 1) return { count, hasPill: true }
  return { count: 1, hasPill: widths.length > 1 && Math.min(widthOf(1), leastWidth) + gap + overflowPill <= rowWidth }
}
