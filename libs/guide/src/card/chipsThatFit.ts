const gap = 12
const overflowPill = 40

/** How many chips of these widths stand in a row. Where not all do, a pill with the number of the rest has to fit too. */
export function chipsThatFit(widths: number[], rowWidth: number): number {
  const widthOf = (count: number) => widths.slice(0, count).reduce((sum, width) => sum + width, 0) + gap * Math.max(0, count - 1)
  let count = 0
  while (count < widths.length && widthOf(count + 1) <= rowWidth) count++
  if (count === widths.length) return count
  while (count > 0 && widthOf(count) + gap + overflowPill > rowWidth) count--
  return count
}
