import type { RootState } from '@core/frame/start/createAppStore'
import {
  createVenueThunk,
  ensureVenueEntry,
  reloadOnVenueChange,
  selectActiveEntry,
  type VenueScoped,
} from '@core/state/content/venueScoped'
import { callPlatform } from '@core/state/session/callPlatform'
import { listOf, mapOf, recordOf, required, text } from '@core/state/store/decoders'
import { recordsIn } from '@core/state/store/isRecord'
import { sliceModule } from '@core/state/store/sliceModule'
import { createSlice } from '@reduxjs/toolkit'

/** A row of the info screen. Rows from the platform have no `url`: theirs is in the venue's details. */
export type InfoItem = { id: string; label: string; url?: string; description?: string }

type InfoEntry = { infoModules?: InfoItem[] }

const empty: InfoEntry = {}
const initialState: VenueScoped<InfoEntry> = { venueDataMap: {} }

/** The list's id on the platform, the same for every venue. */
const LIST_ID = 3

export const fetchInfoDataAsync = createVenueThunk('info/fetch', 'info', async (venueId, api) => {
  const modules = await callPlatform(api, 'content', 'APPMODULEApi', 'getAppModuleUsingGET', { venueId, id: LIST_ID })
  return { modules: recordsIn(modules).map(({ id, label }): InfoItem => ({ id: `${id}`, label: text(label) ?? '' })) }
})

const slice = createSlice({
  name: 'info',
  initialState,
  reducers: {
    clearInfo: (state) => {
      state.venueDataMap = {}
    },
  },
  extraReducers: (builder) => {
    builder.addCase(fetchInfoDataAsync.fulfilled, (state, { payload: { venueId, modules } }) => {
      const entry = ensureVenueEntry(state, venueId, empty)
      if (modules) entry.infoModules = modules
    })
  },
})

export const { clearInfo } = slice.actions

const selectEntry = selectActiveEntry((state: RootState) => state.info, empty)

export const selectInfoModules = (state: RootState) => selectEntry(state).infoModules

/** True until the venue's first request has succeeded or failed, unless stored rows were restored. */
export const selectIsInfoPending = (state: RootState) => selectEntry(state) === empty

const item = recordOf<InfoItem>({ id: required(text), label: required(text) })
// drop entries without a list: they would show an error after a restart, while the new request is still pending
const decodeStored = recordOf<typeof initialState>({ venueDataMap: mapOf(recordOf({ infoModules: required(listOf(item)) })) })

export default sliceModule('info', slice.reducer, { decode: decodeStored }, () => {
  reloadOnVenueChange(fetchInfoDataAsync, 'INFO')
})
