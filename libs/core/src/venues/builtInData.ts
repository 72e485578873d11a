import { recordsIn } from '@core/state/store/isRecord'
import { builtInAddress, builtInFilesAreDownloads, builtInText, builtInVersion } from '@device/builtInFiles'
import { documentFolder, fileExists } from '@device/files'

/** The app's built-in files with which venues and maps are there before anything was downloaded. */
const group = 'DataPrepopulate'

/** A venue's record as the content service sends it; only what is looked into here is typed. */
export type VenueRecord = { details?: { id?: string; description?: string; value?: unknown }[] }

export const readDataPrepopulateJson = () => builtInText(group, 'dataPrefetch.json')

/** The web map as an archive, and the text that names its version. */
export const getMapsWebrootZipUri = () => builtInAddress(group, 'maps-webroot.zip')
export const readMapsWebrootTag = () => builtInText(group, 'maps-webroot.etag.txt')

export const getImagesZipUri = () => builtInAddress(group, 'images.zip')
export const getImagesVersion = () => builtInVersion(group, 'images.zip')

export const mapTilesFilename = (venueId: string) => `map_${venueId}.pmtiles`

export const mapTilesRelativePath = (venueId: string) => `/${mapTilesFilename(venueId)}`

export const getMapTilesUri = (venueId: string) => builtInAddress(group, mapTilesFilename(venueId))
export const getMapTilesVersion = (venueId: string) => builtInVersion(group, mapTilesFilename(venueId))

/** The folder from which the local server serves the web map. */
export const mapsWebroot = () => `${documentFolder()}MapsWebroot`

/** Whether that server has the venue's tiles. On a phone they came with the app; a browser downloads them for the venue that is entered. */
export const hasMapTiles = async (venueId: string): Promise<boolean> =>
  builtInFilesAreDownloads ? fileExists(`${mapsWebroot()}/${mapTilesFilename(venueId)}`) : Boolean(await getMapTilesUri(venueId))

/** Points the record's map tiles at a path of the local map server, if it names tiles at all. */
export function applyLocalMapTilesPath(venue: VenueRecord | undefined, path: string): void {
  const extras = recordsIn(venue?.details).find(({ id }) => id === 'mapExtra')?.value
  if (!Array.isArray(extras)) return
  const tiles = extras.find((extra) => typeof extra?.tileUrl === 'string')
  if (tiles) tiles.tileUrl = path
}
