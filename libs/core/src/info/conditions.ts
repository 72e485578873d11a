import type { RootState } from '@core/frame/start/createAppStore'
import {
  assertNotEmptyReply,
  createVenueThunk,
  ensureVenueEntry,
  reloadOnVenueChange,
  selectActiveEntry,
  type VenueScoped,
} from '@core/state/content/venueScoped'
import { selectVenueId } from '@core/state/content/venueSelection'
import { getData, putData } from '@core/state/session/fetchJson'
import { fetchWithPlatformHeaders } from '@core/state/session/gateway'
import { selectBaseUrl } from '@core/state/store/app'
import { mapOf, number, recordOf } from '@core/state/store/decoders'
import { describeFailure } from '@core/state/store/describeFailure'
import { sliceModule } from '@core/state/store/sliceModule'
import { createAppAsyncThunk } from '@core/state/store/store'
import { isTimestampExpired } from '@core/state/time/dataAge'
import { createSlice } from '@reduxjs/toolkit'
import { type ConditionsData, formatConditionsData, storedConditions } from './weather/formatConditionsData'

export type ConditionsVenueEntry = {
  conditionsDataResponse?: ConditionsData
  /** timestamp in ms; kept when the conditions are removed because of their age */
  lastFetched?: number
  /** the last request has failed, and there are no conditions from the last hour */
  error: boolean
}

const empty: ConditionsVenueEntry = { error: false }
const initialState: VenueScoped<ConditionsVenueEntry> = { venueDataMap: {} }

/** Sends the request directly, because there is no typed client for this service. */
export const fetchConditionsDataAsync = createVenueThunk(
  'conditions/fetch',
  'conditions',
  async (venueId, api) => {
    const url = `${selectBaseUrl(api.getState())}/v1/conditions/mountain/${venueId}/weather`
    const reply = await fetchWithPlatformHeaders(api, (headers) => getData(url, headers))
    // `assertNotEmptyReply` accepts lists
    if (Array.isArray(reply)) throw new Error('API returned empty response')
    return { data: formatConditionsData(assertNotEmptyReply(reply)) }
  },
  { failureText: '[conditions] Failed to fetch weather:' },
)

/** Saves the snow report. Only for the venue's staff. */
export const updateMountainReportAsync = createAppAsyncThunk<{ venueId: string; report: string }, string>(
  'conditions/updateSnowReport',
  async (report, api) => {
    const state = api.getState()
    const venueId = selectVenueId(state)
    if (!venueId) throw new Error("can't update mountain report w/o venue id set")
    const url = `${selectBaseUrl(state)}/v1/conditions/${venueId}/snow-report`
    try {
      // this service replies without content, which the gateway would treat as a failure
      await fetchWithPlatformHeaders(api, async (headers) => (await putData(url, { report }, headers)) ?? {})
    } catch (error) {
      console.error('Error updating Mountain Report', describeFailure(error))
      throw error
    }
    return { venueId, report }
  },
)

const slice = createSlice({
  name: 'conditions',
  initialState,
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addCase(fetchConditionsDataAsync.fulfilled, (state, { payload: { venueId, data } }) => {
        const entry = ensureVenueEntry(state, venueId, empty)
        if (data) Object.assign(entry, { conditionsDataResponse: data, lastFetched: Date.now() })
        entry.error = !data && isTimestampExpired(entry.lastFetched)
        if (entry.error) delete entry.conditionsDataResponse
      })
      .addCase(updateMountainReportAsync.fulfilled, (state, { payload: { venueId, report } }) => {
        const snowConditions = state.venueDataMap[venueId]?.conditionsDataResponse?.snowConditions
        if (typeof snowConditions?.snowReport === 'object') snowConditions.snowReport.report = report
      }),
})

const selectEntry = selectActiveEntry((state: RootState) => state.conditions, empty)

export const selectConditionsData = (state: RootState) => selectEntry(state).conditionsDataResponse
export const selectLastFetched = (state: RootState) => selectEntry(state).lastFetched
export const selectIsFetchWeatherError = (state: RootState) => selectEntry(state).error
export const selectLiftsTrailsActivitiesData = (state: RootState) => selectConditionsData(state)?.liftsTrailsActivities

/** True until the venue's first request has succeeded or failed, unless its entry was restored from storage. */
export const selectAreConditionsPending = (state: RootState) => selectEntry(state) === empty

const decodeStored = recordOf<typeof initialState>({
  venueDataMap: mapOf(recordOf({ conditionsDataResponse: storedConditions, lastFetched: number })),
})

export default sliceModule('conditions', slice.reducer, { only: ['venueDataMap'], decode: decodeStored }, () => {
  reloadOnVenueChange(fetchConditionsDataAsync, 'WEATHER')
})
