import type { Decoder } from '@core/state/store/decoders'

/** A cell's value and the number of times it repeats. */
type Run = [value: unknown, count: number]
export type CodedGrid = Run[][]

function encodeRow(row: unknown[]): Run[] {
  const runs: Run[] = []
  for (const cell of row) {
    const last = runs.at(-1)
    if (last && last[0] === cell) last[1] += 1
    else runs.push([cell, 1])
  }
  return runs
}

const isRun = (run: unknown): run is Run => Array.isArray(run) && Number.isInteger(run[1]) && run[1] >= 0

/** Rejects the whole grid if one row is invalid: without that row, all rows below would move up. */
export const readCodedGrid: Decoder<CodedGrid> = (rows) =>
  Array.isArray(rows) && rows.every((runs) => Array.isArray(runs) && runs.every(isRun)) ? rows : undefined

/** Run-length encodes the grid. Maps consist mostly of long rows of equal cells, so this takes a tenth of the space. */
export const compressMapGrid = (grid?: unknown[][]): CodedGrid | undefined => (grid?.every(Array.isArray) ? grid.map(encodeRow) : undefined)

export const decompressMapGrid = (coded?: CodedGrid): unknown[][] | undefined =>
  coded?.map((runs) => runs.flatMap(([value, count]) => Array(count).fill(value)))

/** Encodes the map's grid, if it has one. */
export const compressVenueMap = <Map extends { mapGrid?: unknown }>(map?: Map) =>
  map && { ...map, mapGrid: compressMapGrid(map.mapGrid as unknown[][] | undefined) }

export const decompressVenueMap = <Map extends { mapGrid?: CodedGrid }>(map?: Map) =>
  map && { ...map, mapGrid: decompressMapGrid(map.mapGrid) }
