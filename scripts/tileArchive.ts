import { gzipSync } from 'node:zlib'
import { zxyToTileId } from 'pmtiles'

export type Tile = { z: number; x: number; y: number; data: Buffer }
/** Degrees. */
export type Edges = { north: number; south: number; west: number; east: number }

/** Seven bits in each byte, the lowest first; all but the last have the eighth. */
function varint(value: number): number[] {
  return value < 128 ? [value] : [(value % 128) | 128, ...varint(Math.floor(value / 128))]
}

/** One file of WebP tiles in the PMTiles format, version 3: a header, a list of the tiles, and the tiles in the order of their ids. */
export function tileArchive(tiles: Tile[], { north, south, west, east }: Edges): Buffer {
  const inOrder = tiles.map((tile) => ({ ...tile, id: zxyToTileId(tile.z, tile.x, tile.y) })).sort((a, b) => a.id - b.id)
  const list = [
    inOrder.length,
    ...inOrder.map(({ id }, index) => id - (inOrder[index - 1]?.id ?? 0)),
    ...inOrder.map(() => 1),
    ...inOrder.map(({ data }) => data.length),
    // 0: right behind the one before
    ...inOrder.map((_, index) => (index ? 0 : 1)),
  ]
  const [root, metadata] = [Buffer.from(list.flatMap(varint)), '{}'].map((part) => gzipSync(part)) as [Buffer, Buffer]
  const data = Buffer.concat(inOrder.map((tile) => tile.data))
  const zooms = inOrder.map(({ z }) => z)

  const header = Buffer.alloc(127)
  header.write('PMTiles')
  header[7] = 3
  const behindMetadata = 127 + root.length + metadata.length
  const places = [127, root.length, 127 + root.length, metadata.length, behindMetadata, 0, behindMetadata, data.length]
  for (const [index, value] of [...places, tiles.length, tiles.length, tiles.length].entries()) {
    header.writeBigUInt64LE(BigInt(value), 8 + index * 8)
  }
  // clustered, lists in gzip, tiles as they are, WebP
  header.set([1, 2, 1, 4, Math.min(...zooms), Math.max(...zooms)], 96)
  for (const [index, degrees] of [west, south, east, north].entries()) header.writeInt32LE(Math.round(degrees * 1e7), 102 + index * 4)
  header[118] = Math.min(...zooms)
  header.writeInt32LE(Math.round((west + east) * 5e6), 119)
  header.writeInt32LE(Math.round((north + south) * 5e6), 123)
  return Buffer.concat([header, root, metadata, data])
}
