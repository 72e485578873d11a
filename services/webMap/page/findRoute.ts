import type { WalkableGrid } from './platformData'

export type LatLon = [latitude: number, longitude: number]
type Cell = [row: number, column: number]

const neighbours: Cell[] = [-1, 0, 1]
  .flatMap((row) => [-1, 0, 1].map((column): Cell => [row, column]))
  .filter(([row, column]) => row || column)

/** Returns the shortest walking route, preferring the middle of paths. If no path connects the two positions, returns a straight line. */
export function findRoute(walkableGrid: WalkableGrid, from: LatLon, to: LatLon): LatLon[] {
  const { grid, north, south, west, east } = walkableGrid
  const columns = grid[0]?.length ?? 0
  const isWalkable = (row: number, column: number) => Boolean(grid[row]?.[column])
  const index = ([row, column]: Cell) => row * columns + column
  const positionOf = ([row, column]: Cell): LatLon => [
    north - ((row + 0.5) / grid.length) * (north - south),
    west + ((column + 0.5) / columns) * (east - west),
  ]

  const walkableCells = grid.flatMap((line, row) => line.flatMap((_, column): Cell[] => (isWalkable(row, column) ? [[row, column]] : [])))
  const cellOf = ([latitude, longitude]: LatLon): Cell | undefined => {
    const row = ((north - latitude) / (north - south)) * grid.length - 0.5
    const column = ((longitude - west) / (east - west)) * columns - 0.5
    const distance = (cell: Cell) => Math.hypot(cell[0] - row, cell[1] - column)
    return walkableCells.reduce<Cell | undefined>((best, cell) => (best && distance(best) <= distance(cell) ? best : cell), undefined)
  }
  const start = cellOf(from)
  const end = cellOf(to)
  if (!start || !end) return []

  // cells at the edge of a path cost more than those in its middle
  const costOf = (cell: Cell) => 1 + neighbours.filter(([row, column]) => !isWalkable(cell[0] + row, cell[1] + column)).length / 4
  const reached = new Map([[index(start), { cost: 0, before: undefined as Cell | undefined }]])
  let frontier: Cell[] = [start]
  while (frontier.length) {
    const next = new Map<number, Cell>()
    for (const cell of frontier) {
      const { cost } = reached.get(index(cell))!
      for (const [row, column] of neighbours) {
        const neighbour: Cell = [cell[0] + row, cell[1] + column]
        if (!isWalkable(...neighbour)) continue
        const total = cost + costOf(neighbour) * Math.hypot(row, column)
        if (total >= (reached.get(index(neighbour))?.cost ?? Number.POSITIVE_INFINITY)) continue
        reached.set(index(neighbour), { cost: total, before: cell })
        next.set(index(neighbour), neighbour)
      }
    }
    frontier = [...next.values()]
  }

  const route: LatLon[] = []
  for (let cell: Cell | undefined = end; cell && reached.has(index(cell)); cell = reached.get(index(cell))!.before)
    route.unshift(positionOf(cell))
  return [from, ...smooth(smooth(route)), to]
}

/** Smooths the line, which otherwise has the corners of the grid cells. */
const smooth = (route: LatLon[]): LatLon[] =>
  route.map(([latitude, longitude], index) => {
    const before = route[index - 1]
    const after = route[index + 1]
    if (!before || !after) return [latitude, longitude]
    return [(before[0] + 2 * latitude + after[0]) / 4, (before[1] + 2 * longitude + after[1]) / 4]
  })
