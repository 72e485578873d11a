import type { Decoder } from '@core/state/store/decoders'

/** A cell's value, and how many of it stand side by side. */
type Run = [value: unknown, count: number]
export type CodedGrid = Run[][]

function codeRow(row: unknown[]): Run[] {
  const runs: Run[] = []
  for (const cell of row) {
    const last = runs.at(-1)
    if (last && last[0] === cell) last[1] += 1
    else runs.push([cell, 1])
  }
  return runs
}

const isRun = (run: unknown): run is Run => Array.isArray(run) && Number.isInteger(run[1]) && run[1] >= 0

/** Whole or not at all: without one of its rows, all below would move up. */
export const readCodedGrid: Decoder<CodedGrid> = (rows) =>
  Array.isArray(rows) && rows.every((runs) => Array.isArray(runs) && runs.every(isRun)) ? rows : undefined

/** Maps are mostly made of long rows of equal cells: coded, they take a tenth of the room. */
export const compressMapGrid = (grid?: unknown[][]): CodedGrid | undefined => (grid?.every(Array.isArray) ? grid.map(codeRow) : undefined)

export const decompressMapGrid = (coded?: CodedGrid): unknown[][] | undefined =>
  coded?.map((runs) => runs.flatMap(([value, count]) => Array(count).fill(value)))

/** The map with its grid coded, and back. One without a grid has none then either. */
export const compressVenueMap = <Map extends { mapGrid?: unknown }>(map?: Map) =>
  map && { ...map, mapGrid: compressMapGrid(map.mapGrid as unknown[][] | undefined) }

export const decompressVenueMap = <Map extends { mapGrid?: CodedGrid }>(map?: Map) =>
  map && { ...map, mapGrid: decompressMapGrid(map.mapGrid) }
