import { oneFlight } from '@core/state/store/oneFlight'
import {
  getImagesZipUri,
  getMapsWebrootZipUri,
  getMapTilesUri,
  mapsWebroot,
  mapTilesFilename,
  readMapsWebrootTag,
} from '@core/venues/builtInData'
import { copyFile, fileExists, moveFile, plainPath, readText, removeFile, writeFile } from '@device/files'
import { readArchive, writeFiles } from './archive'

/** Unpacks the web map that came with the app, unless it lies there already, and answers with its plain path. */
export const prepareMapsWebroot = (): Promise<string> => oneFlight('mapsWebroot', unpackWebMap)

async function unpackWebMap(): Promise<string> {
  const folder = mapsWebroot()
  const marker = `${folder}/.maps-webroot-etag`
  const [tag, isThere] = await Promise.all([readMapsWebrootTag(), fileExists(marker)])
  if (tag && isThere && (await readText(marker)) === tag) return plainPath(folder)

  const archive = await getMapsWebrootZipUri()
  if (!archive) throw new Error('prepareMapsWebroot: no bundled "maps-webroot.zip" found in "DataPrepopulate"')
  // read before the former map goes: a damaged archive leaves that in place
  const files = await readArchive(archive)
  await removeFile(folder)
  await writeFiles(folder, files)
  if (tag) await writeFile(marker, tag)
  return plainPath(folder)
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
export const copyMapTiles = (venueId: string): Promise<void> => oneFlight(`mapTiles ${venueId}`, () => copyTiles(venueId))

async function copyTiles(venueId: string) {
  const target = `${mapsWebroot()}/${mapTilesFilename(venueId)}`
  if (await fileExists(target)) return
  const tiles = await getMapTilesUri(venueId)
  if (!tiles) return
  // under its own name a file is whole: the app may be closed half-way
  await copyFile(tiles, `${target}.part`)
  await moveFile(`${target}.part`, target)
}

async function extractImages(): Promise<boolean> {
  const folder = `${mapsWebroot()}/orqimg`
  const marker = `${folder}/.orqimg-extracted`
  try {
    if (await fileExists(marker)) return true
    const archive = await getImagesZipUri()
    if (!archive) return false
    await writeFiles(folder, await readArchive(archive))
    await writeFile(marker, '')
    return true
  } catch (error) {
    console.warn('prepareLocalMapsWebroot: failed to extract bundled images:', error)
    return false
  }
}
