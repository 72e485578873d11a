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

/** Unpacks the web map bundled with the app, unless this version is already unpacked. Returns the path of its folder without "file://". */
export const prepareMapsWebroot = (): Promise<string> => dedupe('mapsWebroot', unpackWebMap)

async function unpackWebMap(): Promise<string> {
  const folder = mapsWebroot()
  const markerPath = (path: string) => `${path}/.maps-webroot-etag`
  const tag = await readMapsWebrootTag()
  if (await isMarked(markerPath(folder), tag)) return plainPath(folder)

  // the app may be closed at any moment: keep the previous map until the new one is complete, and continue from there on the next start
  const nextFolder = `${folder}.next`
  if (!(await isMarked(markerPath(nextFolder), tag))) {
    const archive = await getMapsWebrootZipUri()
    if (!archive) throw new Error('prepareMapsWebroot: no bundled "maps-webroot.zip" found in "DataPrepopulate"')
    await createOrRemove(nextFolder, async () => {
      await writeFiles(nextFolder, await readArchive(archive))
      if (tag) await writeFile(markerPath(nextFolder), tag)
    })
  }
  await removeFile(folder)
  await moveFile(nextFolder, folder)
  return plainPath(folder)
}

/** Whether the marker file exists and contains this version. Each marker contains the version of the files that it belongs to. */
const isMarked = async (marker: string, version: string | null): Promise<boolean> =>
  Boolean(version) && (await fileExists(marker)) && (await readText(marker)) === version

/** Replaces the files at `path`. If `create` fails, for example because the disk is full, deletes the incomplete new ones. */
async function createOrRemove(path: string, create: () => Promise<void>) {
  await removeFile(path)
  try {
    await create()
  } catch (error) {
    await removeFile(path)
    throw error
  }
}

/** Prepares the web map for offline use, with all bundled images and the tiles of these venues. */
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

/** Concurrent calls share one copy: the second would find an incomplete file. */
export const copyMapTiles = (venueId: string): Promise<void> => dedupe(`mapTiles ${venueId}`, () => copyTiles(venueId))

async function copyTiles(venueId: string) {
  const target = `${mapsWebroot()}/${mapTilesFilename(venueId)}`
  const marker = `${target}.etag`
  const version = await getMapTilesVersion(venueId)
  if (await isMarked(marker, version)) return
  const tiles = await getMapTilesUri(venueId)
  if (!tiles) return
  // copy to a temporary name first: the previous file stays until the new one is complete
  const part = `${target}.part`
  await createOrRemove(part, () => copyFile(tiles, part))
  await moveFile(part, target)
  if (version) await writeFile(marker, version)
}

/** Returns whether there are images for offline use, perhaps those of an earlier version. */
async function extractImages(): Promise<boolean> {
  const folder = `${mapsWebroot()}/orqimg`
  const marker = `${folder}/.orqimg-extracted`
  try {
    const version = await getImagesVersion()
    if (await isMarked(marker, version)) return true
    const archive = await getImagesZipUri()
    if (!archive) return false
    // read the archive first: if it is damaged, the previous images stay
    const images = await readArchive(archive)
    await createOrRemove(folder, async () => {
      await writeFiles(folder, images)
      await writeFile(marker, version ?? '')
    })
  } catch (error) {
    console.warn('prepareLocalMapsWebroot: failed to extract bundled images:', error)
  }
  return fileExists(marker)
}
