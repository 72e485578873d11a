import { dedupe } from '@core/state/store/dedupe'
import {
  getImagesVersion,
  getImagesZipUri,
  getMapsWebrootZipUri,
  getMapTilesUri,
  getMapTilesVersion,
  mapsWebroot,
  mapTilesFilename,
  readMapsWebrootTag,
} from '@core/venues/builtInData'
import { copyFile, fileExists, moveFile, plainPath, readText, removeFile, writeFile } from '@device/files'
import { readArchive, writeFiles } from './archive'

/** Unpacks the web map that came with the app, unless it lies there already, and answers with its plain path. */
export const prepareMapsWebroot = (): Promise<string> => dedupe('mapsWebroot', unpackWebMap)

async function unpackWebMap(): Promise<string> {
  const folder = mapsWebroot()
  const markerIn = (place: string) => `${place}/.maps-webroot-etag`
  const tag = await readMapsWebrootTag()
  if (await isMarked(markerIn(folder), tag)) return plainPath(folder)

  // the former map stays until the new one lies whole beside it: the app may be closed at any moment, and goes on from there
  const next = `${folder}.next`
  if (!(await isMarked(markerIn(next), tag))) {
    const archive = await getMapsWebrootZipUri()
    if (!archive) throw new Error('prepareMapsWebroot: no bundled "maps-webroot.zip" found in "DataPrepopulate"')
    await makeWhole(next, async () => {
      await writeFiles(next, await readArchive(archive))
      if (tag) await writeFile(markerIn(next), tag)
    })
  }
  await removeFile(folder)
  await moveFile(next, folder)
  return plainPath(folder)
}

/** A marker names the version of what it lies with. */
const isMarked = async (marker: string, version: string | null): Promise<boolean> =>
  Boolean(version) && (await fileExists(marker)) && (await readText(marker)) === version

/** An archive may be damaged, and a phone full: what came only in part would take the last room. */
async function makeWhole(place: string, make: () => Promise<void>) {
  await removeFile(place)
  try {
    await make()
  } catch (error) {
    await removeFile(place)
    throw error
  }
}

/** The web map with all that it shows offline: the tiles of these venues, and the pictures. */
export async function prepareLocalMapsWebroot(venueIds: string[]): Promise<{ webroot: string; hasCachedImages: boolean }> {
  const path = await prepareMapsWebroot()
  await Promise.all(
    venueIds.map((venueId) =>
      copyMapTiles(venueId).catch((error) =>
        console.warn(`prepareLocalMapsWebroot: failed to copy bundled map tiles for venue "${venueId}":`, error),
      ),
    ),
  )
  return { webroot: path, hasCachedImages: await extractImages() }
}

/** Several may ask for the same tiles at once: the second would find the file half-way. */
export const copyMapTiles = (venueId: string): Promise<void> => dedupe(`mapTiles ${venueId}`, () => copyTiles(venueId))

async function copyTiles(venueId: string) {
  const target = `${mapsWebroot()}/${mapTilesFilename(venueId)}`
  const marker = `${target}.etag`
  const version = await getMapTilesVersion(venueId)
  if (await isMarked(marker, version)) return
  const tiles = await getMapTilesUri(venueId)
  if (!tiles) return
  // under its own name a file is whole, and the former one stays until then
  const part = `${target}.part`
  await makeWhole(part, () => copyFile(tiles, part))
  await moveFile(part, target)
  if (version) await writeFile(marker, version)
}

async function extractImages(): Promise<boolean> {
  const folder = `${mapsWebroot()}/orqimg`
  const marker = `${folder}/.orqimg-extracted`
  try {
    const version = await getImagesVersion()
    if (await isMarked(marker, version)) return true
    const archive = await getImagesZipUri()
    if (!archive) return false
    // one that cannot be read leaves the former pictures
    const pictures = await readArchive(archive)
    await makeWhole(folder, async () => {
      await writeFiles(folder, pictures)
      await writeFile(marker, version ?? '')
    })
  } catch (error) {
    console.warn('prepareLocalMapsWebroot: failed to extract bundled images:', error)
  }
  return fileExists(marker)
}
