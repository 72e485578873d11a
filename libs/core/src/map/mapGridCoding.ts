/** A cell's value, and how many of it stand side by side. */
type Run<Cell> = [value: Cell, count: number]

/** Maps are mostly made of long rows of equal cells: coded, they take a tenth of the room. */
export const compressMapGrid = <Cell>(grid?: Cell[][]) => grid?.map(codeRow)

export const decompressMapGrid = <Cell>(coded?: Run<Cell>[][]) => coded?.map(decodeRow)

function codeRow<Cell>(row: Cell[]): Run<Cell>[] {
  const runs: Run<Cell>[] = []
  for (const cell of row) {
    const last = runs.at(-1)
    if (last && last[0] === cell) last[1] += 1
    else runs.push([cell, 1])
  }
  return runs
}

const decodeRow = <Cell>(runs: Run<Cell>[]): Cell[] => runs.flatMap(([value, count]) => Array<Cell>(count).fill(value))

/** The map with its grid coded, and back; a map without a grid has none then either. */
export const compressVenueMap = <Cell, Map extends { mapGrid?: Cell[][] }>(map?: Map) =>
  map && { ...map, mapGrid: compressMapGrid(map.mapGrid) }

export const decompressVenueMap = <Cell, Map extends { mapGrid?: Run<Cell>[][] }>(map?: Map) =>
  map && { ...map, mapGrid: decompressMapGrid(map.mapGrid) }
