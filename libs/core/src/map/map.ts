import type { ContentRecord } from '@clients/content'
import type { AppDispatch, RootState } from '@core/frame/start/createAppStore'
import { fetchOfVenue, reloadWithVenue, selectActiveEntry, type VenueScoped } from '@core/state/content/venueScoped'
import { selectActiveVenueId, selectAvailableVenues, selectVenueId } from '@core/state/content/venueSelection'
import { callPlatform } from '@core/state/session/callPlatform'
import { startup } from '@core/state/store/app'
import { describeFailure } from '@core/state/store/describeFailure'
import { startAppListening } from '@core/state/store/listeners'
import { sliceModule } from '@core/state/store/sliceModule'
import { createAppAsyncThunk } from '@core/state/store/store'
import { builtInFilesAreDownloads } from '@device/builtInFiles'
import { documentFolder, plainPath } from '@device/files'
import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit'
import { type CodedGrid, compressVenueMap, decompressVenueMap } from './mapGridCoding'
import { prepareLocalMapsWebroot } from './mapsWebroot'

type VenueMap = ContentRecord<'VenueMapDto'>

export type MapVenueEntry = {
  maps?: ContentRecord<'VenueMapMetadataDto'>[]
  defaultMap?: Omit<VenueMap, 'mapGrid'> & { mapGrid?: CodedGrid }
  /** in ms since 1970; nothing for those that the build brought along */
  lastFetched?: number
  offlineMapPath?: string
}

export type MapState = VenueScoped<MapVenueEntry> & {
  /** plain path of the folder from which the web map opens without a network */
  webroot?: string
  /** the folder has the map's pictures */
  hasCachedImages?: boolean
  /** of which venue the files lie there since this start */
  preparation: Record<string, 'coming' | 'done' | 'failed'>
}

const none: MapVenueEntry = {}
const initialState: MapState = { venueDataMap: {}, preparation: {} }

export const fetchVenueMapDataAsync = fetchOfVenue('map/fetch', 'venue map data', async (venueId, api) => {
  const maps = await callPlatform(api, 'content', 'PublicGraphicalMapApi', 'getVenueMapsUsingGET', { venueId })
  const { mapId } = maps.find(({ _default }) => _default) ?? maps[0] ?? {}
  const defaultMap = mapId && (await callPlatform(api, 'content', 'PublicGraphicalMapApi', 'getVenueMapUsingGET', { venueId, mapId }))
  return { maps, defaultMap: defaultMap || undefined }
})

/** On a phone all venues' files lie in the app. In a browser they are downloads: only those of the park that the guest is in. */
const selectVenueIdsToPrepare = (state: RootState) => {
  const venueId = selectVenueId(state)
  const wanted = builtInFilesAreDownloads ? (venueId ? [venueId] : []) : selectAvailableVenues(state).map((venue) => venue.venueId)
  return wanted.filter((id) => !['coming', 'done'].includes(state.map.preparation[id] ?? ''))
}

type Webroot = { webroot: string; hasCachedImages: boolean }

const prepareVenuesAsync = createAppAsyncThunk<Webroot, string[]>('map/prepareWebroot', prepareLocalMapsWebroot)

/** Does nothing for venues whose files lie there since this start. */
export const prepareMapsWebrootAsync = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  const venueIds = selectVenueIdsToPrepare(getState())
  if (!venueIds.length) return
  await dispatch(prepareVenuesAsync(venueIds))
    .unwrap()
    .catch((error) => console.warn('[map] Failed to prepare local maps webroot:', describeFailure(error)))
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
      .addCase(prepareVenuesAsync.pending, ({ preparation }, { meta: { arg } }) => {
        for (const venueId of arg) preparation[venueId] = 'coming'
      })
      .addCase(prepareVenuesAsync.fulfilled, (state, { payload, meta: { arg } }) => {
        Object.assign(state, payload)
        for (const venueId of arg) state.preparation[venueId] = 'done'
      })
      .addCase(prepareVenuesAsync.rejected, ({ preparation }, { meta: { arg } }) => {
        for (const venueId of arg) preparation[venueId] = 'failed'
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
export const selectIsMapsWebrootSettled = (state: RootState) =>
  ['done', 'failed'].includes(state.map.preparation[selectActiveVenueId(state)] ?? '')

/** An update of the app on an iPhone moves its folders: only the last name of a stored path still holds. */
export const selectMapsWebroot = ({ map: { webroot } }: RootState) =>
  webroot && plainPath(documentFolder()) + webroot.slice(webroot.lastIndexOf('/') + 1)

export default sliceModule('map', slice.reducer, { byVenue: true, allBut: ['preparation'] }, () => {
  reloadWithVenue(fetchVenueMapDataAsync)
  startAppListening({
    actionCreator: startup,
    effect: (_, { dispatch }) => {
      if (!builtInFilesAreDownloads) dispatch(prepareMapsWebrootAsync())
    },
  })
})
