import { recordsIn } from '@core/state/store/isRecord'
import { builtInFilesAreDownloads, builtInText, builtInUrl, builtInVersion } from '@device/builtInFiles'
import { documentFolder, fileExists } from '@device/files'

/** Bundled files that make venues and maps available before anything has been downloaded. */
const group = 'DataPrepopulate'

/** A venue's record from the content service. Only the members used here have types. */
export type VenueRecord = { details?: { id?: string; description?: string; value?: unknown }[] }

export const readDataPrepopulateJson = () => builtInText(group, 'dataPrefetch.json')

/** The zip archive with the web map. */
export const getMapsWebrootZipUri = () => builtInUrl(group, 'maps-webroot.zip')
/** The version of that archive. */
export const readMapsWebrootTag = () => builtInText(group, 'maps-webroot.etag.txt')

/** The zip archive with images for the web map. */
export const getImagesZipUri = () => builtInUrl(group, 'images.zip')
export const getImagesVersion = () => builtInVersion(group, 'images.zip')

export const mapTilesFilename = (venueId: string) => `map_${venueId}.pmtiles`

export const mapTilesRelativePath = (venueId: string) => `/${mapTilesFilename(venueId)}`

export const getMapTilesUri = (venueId: string) => builtInUrl(group, mapTilesFilename(venueId))
export const getMapTilesVersion = (venueId: string) => builtInVersion(group, mapTilesFilename(venueId))

/** The folder from which the local server serves the web map. */
export const mapsWebroot = () => `${documentFolder()}MapsWebroot`

/**
 * Whether the local server has the venue's map tiles. On phones they are bundled with the app; browsers download them when the guest enters
 * the venue.
 */
export const hasMapTiles = async (venueId: string): Promise<boolean> =>
  builtInFilesAreDownloads ? fileExists(`${mapsWebroot()}/${mapTilesFilename(venueId)}`) : Boolean(await getMapTilesUri(venueId))

/** Replaces the URL of the record's map tiles, if it has one, with a path on the local server. */
export function applyLocalMapTilesPath(venue: VenueRecord | undefined, path: string): void {
  const extras = recordsIn(venue?.details).find(({ id }) => id === 'mapExtra')?.value
  if (!Array.isArray(extras)) return
  const tiles = extras.find((extra) => typeof extra?.tileUrl === 'string')
  if (tiles) tiles.tileUrl = path
}
