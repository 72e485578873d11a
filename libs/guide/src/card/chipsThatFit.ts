const gap = 12
const restCountWidth = 40

/**
 * Returns how many chips of these widths fit into a row, and whether there is room for a count of the others ("+3"). The first chip is
 * always included, truncated if necessary, because a number alone says nothing about a place. The count is left out if it would leave less
 * than `minFirstWidth` for that chip.
 */
export function chipsThatFit(widths: number[], rowWidth: number, minFirstWidth: number): { count: number; hasRestCount: boolean } {
  const widthOf = (count: number) => widths.slice(0, count).reduce((sum, width) => sum + width, 0) + gap * Math.max(0, count - 1)
  let count = 0
  while (count < widths.length && widthOf(count + 1) <= rowWidth) count++
  if (count === widths.length) return { count, hasRestCount: false }
  while (count > 1 && widthOf(count) + gap + restCountWidth > rowWidth) count--
  if (count > 1) return { count, hasRestCount: true }
  return { count: 1, hasRestCount: widths.length > 1 && Math.min(widthOf(1), minFirstWidth) + gap + restCountWidth <= rowWidth }
}
