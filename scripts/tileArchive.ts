import { gzipSync } from 'node:zlib'
import { zxyToTileId } from 'pmtiles'

export type Tile = { z: number; x: number; y: number; data: Buffer }
/** In degrees. */
export type Edges = { north: number; south: number; west: number; east: number }

/** Encodes a number with 7 bits per byte, lowest first. The eighth bit is set in all bytes but the last. */
function varint(value: number): number[] {
  return value < 128 ? [value] : [(value % 128) | 128, ...varint(Math.floor(value / 128))]
}

/** Creates a PMTiles archive (version 3) of WebP tiles: a header, a directory, and the tiles in the order of their ids. */
export function tileArchive(tiles: Tile[], { north, south, west, east }: Edges): Buffer {
  const sorted = tiles.map((tile) => ({ ...tile, id: zxyToTileId(tile.z, tile.x, tile.y) })).sort((a, b) => a.id - b.id)
  const directory = [
    sorted.length,
    ...sorted.map(({ id }, index) => id - (sorted[index - 1]?.id ?? 0)),
    // run lengths: no tile is repeated
    ...sorted.map(() => 1),
    ...sorted.map(({ data }) => data.length),
    // offsets plus one; 0 means directly after the previous tile
    ...sorted.map((_, index) => (index ? 0 : 1)),
  ]
  const [root, metadata] = [Buffer.from(directory.flatMap(varint)), '{}'].map((part) => gzipSync(part)) as [Buffer, Buffer]
  const data = Buffer.concat(sorted.map((tile) => tile.data))
  const zooms = sorted.map(({ z }) => z)

  const header = Buffer.alloc(127)
  header.write('PMTiles')
  header[7] = 3
  const dataOffset = 127 + root.length + metadata.length
  const offsetsAndLengths = [127, root.length, 127 + root.length, metadata.length, dataOffset, 0, dataOffset, data.length]
  for (const [index, value] of [...offsetsAndLengths, tiles.length, tiles.length, tiles.length].entries()) {
    header.writeBigUInt64LE(BigInt(value), 8 + index * 8)
  }
  // clustered, directory compressed with gzip, tiles uncompressed, WebP
  header.set([1, 2, 1, 4, Math.min(...zooms), Math.max(...zooms)], 96)
  for (const [index, degrees] of [west, south, east, north].entries()) header.writeInt32LE(Math.round(degrees * 1e7), 102 + index * 4)
  header[118] = Math.min(...zooms)
  header.writeInt32LE(Math.round((west + east) * 5e6), 119)
  header.writeInt32LE(Math.round((north + south) * 5e6), 123)
  return Buffer.concat([header, root, metadata, data])
}
