import type { ContentRecord } from '@clients/content'
import type { AppDispatch, RootState } from '@core/frame/start/createAppStore'
import { createVenueThunk, reloadOnVenueChange, selectActiveEntry, type VenueScoped } from '@core/state/content/venueScoped'
import { selectAvailableVenues, selectVenueId } from '@core/state/content/venueSelection'
import { startup } from '@core/state/store/app'
import { listOf, mapOf, recordOf } from '@core/state/store/decoders'
import { describeFailure } from '@core/state/store/describeFailure'
import { startAppListening } from '@core/state/store/listeners'
import { retries } from '@core/state/store/retries'
import { sliceModule } from '@core/state/store/sliceModule'
import { createAppAsyncThunk } from '@core/state/store/store'
import { hasMapTiles, mapTilesRelativePath } from '@core/venues/builtInData'
import { fetchVenueMaps } from '@core/venues/fetchVenueMaps'
import { setVenueMapTilesLocalPath } from '@core/venues/venue'
import { builtInFilesAreDownloads } from '@device/builtInFiles'
import { documentFolder, plainPath } from '@device/files'
import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit'
import { type CodedGrid, compressVenueMap, decompressVenueMap, readCodedGrid } from './mapGridCoding'
import { copyMapTiles, prepareLocalMapsWebroot } from './mapsWebroot'

type VenueMap = ContentRecord<'VenueMapDto'>

export type MapVenueEntry = {
  maps?: ContentRecord<'VenueMapMetadataDto'>[]
  defaultMap?: Omit<VenueMap, 'mapGrid'> & { mapGrid?: CodedGrid }
  /** timestamp in ms; undefined for maps from the seed */
  lastFetched?: number
  /** not used by the core, but by customers' own screens */
  offlineMapPath?: string
}

type MapState = VenueScoped<MapVenueEntry> & {
  /** path of the folder with the offline web map, without "file://" */
  webroot?: string
  /** the folder also contains the images that the map page shows, such as those of rides */
  hasCachedImages?: boolean
  /** progress of preparing the folder since the app started */
  preparation?: 'pending' | 'done' | 'failed'
}

const none: MapVenueEntry = {}
const initialState: MapState = { venueDataMap: {} }

export const fetchVenueMapDataAsync = createVenueThunk('map/fetch', 'map data', fetchVenueMaps, {
  failureText: '[map] Failed to fetch venue map data:',
})

type Webroot = { webroot: string; hasCachedImages: boolean }

const prepareWebrootAsync = createAppAsyncThunk<Webroot, string[]>('map/prepareWebroot', prepareLocalMapsWebroot, {
  condition: (_, { getState }) => !['pending', 'done'].includes(getState().map.preparation ?? ''),
})

/**
 * Prepares the offline web map, unless that has succeeded since the app started. In browsers this leaves out the tiles, which are large
 * downloads: `downloadMapTilesAsync` loads those of one venue.
 */
export const prepareMapsWebrootAsync = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const venueIds = builtInFilesAreDownloads ? [] : selectAvailableVenues(getState()).map(({ venueId }) => venueId)
  const { error, meta } = (await dispatch(prepareWebrootAsync(venueIds))) as { error?: unknown; meta: { condition?: boolean } }
  if (!error) retries.cancel('web map')
  // `meta.condition`: the thunk did not run, because the map is ready or being prepared
  if (!error || meta.condition) return
  console.warn('[map] Failed to prepare local maps webroot:', describeFailure(error))
  // on phones the archive is bundled, so a retry would fail again; in browsers the download may have failed
  if (!builtInFilesAreDownloads) return
  retries.schedule('web map', async () => {
    await dispatch(prepareMapsWebrootAsync())
    await dispatch(downloadMapTilesAsync())
  })
}

/**
 * For browsers, after `prepareMapsWebrootAsync` has succeeded: downloads the map tiles of the current venue, unless the latest version is
 * already stored. Until the first download is complete, the map loads its tiles from the platform.
 */
export const downloadMapTilesAsync = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const venueId = selectVenueId(getState())
  if (!venueId || !selectMapsWebroot(getState())) return
  try {
    await copyMapTiles(venueId)
    if (await hasMapTiles(venueId)) dispatch(setVenueMapTilesLocalPath({ venueId, relativePath: mapTilesRelativePath(venueId) }))
  } catch (error) {
    console.warn(`[map] Failed to download the tiles of "${venueId}":`, describeFailure(error))
  }
}

const slice = createSlice({
  name: 'map',
  initialState,
  reducers: {
    clearMaps: (state) => {
      state.venueDataMap = {}
    },
    setMapOfflinePath: (state, { payload: { venueId, path } }: PayloadAction<{ venueId: string; path: string }>) => {
      const entry = state.venueDataMap[venueId]
      if (entry) entry.offlineMapPath = path
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(fetchVenueMapDataAsync.fulfilled, (state, { payload: { venueId, maps, defaultMap } }) => {
        if (!maps || !defaultMap) return
        state.venueDataMap[venueId] = { maps, defaultMap: compressVenueMap(defaultMap), lastFetched: Date.now() }
      })
      .addCase(prepareWebrootAsync.pending, (state) => {
        state.preparation = 'pending'
      })
      .addCase(prepareWebrootAsync.fulfilled, (state, { payload }) => {
        Object.assign(state, payload)
        state.preparation = 'done'
      })
      .addCase(prepareWebrootAsync.rejected, (state) => {
        state.preparation = 'failed'
      })
  },
})

export const { clearMaps, setMapOfflinePath } = slice.actions

const selectEntry = selectActiveEntry((state: RootState) => state.map, none)

export const selectVenueMaps = (state: RootState) => selectEntry(state).maps
export const selectDefaultVenueMap = createSelector([selectEntry], ({ defaultMap }) => decompressVenueMap(defaultMap))
export const selectMapLastFetched = (state: RootState) => selectEntry(state).lastFetched
export const selectMapOfflinePath = (state: RootState) => selectEntry(state).offlineMapPath
export const selectMapsHasCachedImages = (state: RootState) => state.map.hasCachedImages
export const selectIsMapsWebrootSettled = ({ map: { preparation } }: RootState) => preparation === 'done' || preparation === 'failed'

/** On iOS an app update moves the app's folders, so only the last part of the stored path remains valid. */
export const selectMapsWebroot = ({ map: { webroot } }: RootState) =>
  webroot && plainPath(documentFolder()) + webroot.slice(webroot.lastIndexOf('/') + 1)

const decodeStored = recordOf<MapState>(
  { venueDataMap: mapOf(recordOf({ maps: listOf(recordOf({})), defaultMap: recordOf({ mapGrid: readCodedGrid }) })) },
  'webroot',
)

export default sliceModule('map', slice.reducer, { byVenue: true, except: ['preparation'], decode: decodeStored }, () => {
  reloadOnVenueChange(fetchVenueMapDataAsync)
  startAppListening({
    actionCreator: startup,
    effect: (_, { dispatch }) => {
      if (!builtInFilesAreDownloads) dispatch(prepareMapsWebrootAsync())
    },
  })
})
