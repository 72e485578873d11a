import type { ContentRecord } from '@clients/content'
import type { RootState } from '@core/frame/start/createAppStore'
import {
  assertNotEmptyReply,
  createVenueThunk,
  ensureVenueEntry,
  reloadOnVenueChange,
  selectActiveEntry,
  type VenueScoped,
} from '@core/state/content/venueScoped'
import { callPlatform } from '@core/state/session/callPlatform'
import { getData } from '@core/state/session/fetchJson'
import { fetchWithPlatformHeaders } from '@core/state/session/gateway'
import { selectBaseUrl } from '@core/state/store/app'
import { type Decoder, mapOf, recordOf } from '@core/state/store/decoders'
import { sliceModule } from '@core/state/store/sliceModule'
import { createSelector, createSlice } from '@reduxjs/toolkit'
import { categories } from './contentDecoders'
import { formatPoiData, type PoiRecord, readPois } from './poiRecord'
import { getWebcamPoisFromPois, getWebcamsFromPois } from './webcams'

export { IMAGE_BASE_URL } from '@events/eventImages'

type Categories = ContentRecord<'CategoryListResponse'>

export type PoiVenueEntry = {
  /** null if the venue's points have never been loaded */
  data: PoiRecord[] | null
  /** timestamp in ms; null if nothing was loaded from the platform, even if there are points from the seed */
  lastFetched: number | null
  categories?: Categories
}

const empty: PoiVenueEntry = { data: null, lastFetched: null }
const initialState: VenueScoped<PoiVenueEntry> = { venueDataMap: {} }

/** Does not use the typed client: it returns only the members listed in its tables, and the app needs others that points also have. */
export const fetchPoisAsync = createVenueThunk('poi/fetch', 'POIs', async (venueId, api) => {
  const url = `${selectBaseUrl(api.getState())}/api/v2/pois?venueId=${venueId}&state=ACTIVE&sortby=name`
  const reply = await fetchWithPlatformHeaders(api, (headers) => getData(url, headers))
  return { data: formatPoiData(assertNotEmptyReply(reply)), lastFetched: Date.now() }
})

const poiCategories = recordOf<Categories>({ content: categories as Decoder<NonNullable<Categories['content']>> })

export const fetchPoiCategoriesAsync = createVenueThunk('poi/fetchCategories', 'poi categories', async (venueId, api) => ({
  categories: poiCategories(
    await callPlatform(api, 'content', 'CategoryApi', 'findCategoryForOwnerUsingGET', { entityType: 'poi', venueId }),
  ),
}))

const slice = createSlice({
  name: 'poi',
  initialState,
  reducers: {
    clearPois: (state) => {
      state.venueDataMap = {}
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(fetchPoisAsync.fulfilled, (state, { payload: { venueId, data, lastFetched } }) => {
        if (data) Object.assign(ensureVenueEntry(state, venueId, empty), { data, lastFetched })
      })
      .addCase(fetchPoiCategoriesAsync.fulfilled, (state, { payload: { venueId, categories } }) => {
        if (categories) ensureVenueEntry(state, venueId, empty).categories = categories
      }),
})

export const { clearPois } = slice.actions

const selectEntry = selectActiveEntry((state: RootState) => state.poi, empty)

export const selectPois = (state: RootState) => selectEntry(state).data
export const selectPoiLastFetched = (state: RootState) => selectEntry(state).lastFetched
export const selectPoiCategories = (state: RootState) => selectEntry(state).categories?.content
export const selectWebcams = createSelector([selectPois], (pois) => getWebcamsFromPois(pois ?? []))
export const selectWebcamPois = createSelector([selectPois], (pois) => getWebcamPoisFromPois(pois ?? []))

// like `data`, null if the points have never been loaded
const poisOrNull = ((value) => readPois(value) ?? null) as Decoder<PoiRecord[]>
const decodeStored = recordOf<typeof initialState>({ venueDataMap: mapOf(recordOf({ data: poisOrNull, categories: poiCategories })) })

export default sliceModule('poi', slice.reducer, { byVenue: true, decode: decodeStored }, () => {
  reloadOnVenueChange(fetchPoisAsync, 'WEBCAMS', 'PLAN', 'TIPBOARD')
  reloadOnVenueChange(fetchPoiCategoriesAsync, 'WEBCAMS', 'PLAN', 'TIPBOARD')
})
