import { buildVenueGeofencingData } from '@core/location/geofencing'
import type { MapVenueEntry } from '@core/map/map'
import type { PoiVenueEntry } from '@core/points/poi'
import { readPois } from '@core/points/poiRecord'
import { mapValues } from '@core/state/store/mapValues'
import { applyLocalMapTilesPath, getMapTilesUri, mapTilesRelativePath, readDataPrepopulateJson } from '@core/venues/builtInData'
import type { VenueDataEntry, VenueResponse } from '@core/venues/venue'
import { readVenueRecord } from '@core/venues/venueRecords'

/** Content that is bundled with the app, by venue id, for a first start without a network. */
export type DataPrepopulateSeed = {
  venue?: Record<string, VenueResponse>
  map?: Record<string, Pick<MapVenueEntry, 'maps' | 'defaultMap'>>
  poi?: Record<string, NonNullable<PoiVenueEntry['data']>>
  poiCategories?: Record<string, PoiVenueEntry['categories']>
}

/** Never throws: returns an empty seed if there is none or if it is unreadable. */
export async function loadPrepopulatedData(): Promise<DataPrepopulateSeed> {
  try {
    const text = await readDataPrepopulateJson()
    if (!text) return {}
    const seed = JSON.parse(text) as DataPrepopulateSeed
    await applyLocalMapTilesToSeed(seed)
    return seed
  } catch (error) {
    console.warn('loadPrepopulatedData: failed to load prepopulated data:', error)
    return {}
  }
}

async function applyLocalMapTilesToSeed({ venue = {} }: DataPrepopulateSeed) {
  await Promise.all(
    Object.entries(venue).map(async ([venueId, record]) => {
      try {
        if (await getMapTilesUri(venueId)) applyLocalMapTilesPath(record, mapTilesRelativePath(venueId))
      } catch (error) {
        console.warn(`loadPrepopulatedData: failed to check local map tiles for "${venueId}":`, error)
      }
    }),
  )
}

export const buildSeedVenueDataMap = (venue: NonNullable<DataPrepopulateSeed['venue']>): Record<string, VenueDataEntry> =>
  mapValues(venue, (record) => {
    const venueResponse = readVenueRecord(record)
    return { venueResponse, geofencingData: buildVenueGeofencingData(venueResponse).geofenceData }
  })

export const buildSeedMapDataMap = (map: NonNullable<DataPrepopulateSeed['map']>): Record<string, MapVenueEntry> =>
  mapValues(map, ({ maps, defaultMap }) => ({ maps, defaultMap, lastFetched: undefined, offlineMapPath: undefined }))

export const buildSeedPoiDataMap = ({ poi = {}, poiCategories = {} }: DataPrepopulateSeed): Record<string, PoiVenueEntry> =>
  Object.fromEntries(
    Object.keys({ ...poi, ...poiCategories }).map((venueId) => [
      venueId,
      { data: readPois(poi[venueId]) ?? null, lastFetched: null, categories: poiCategories[venueId] },
    ]),
  )
