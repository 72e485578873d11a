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

/** A row of the list. Those of the platform have no address of their own: it stands among the venue's details. */
export type InfoItem = { id: string; label: string; url?: string; description?: string }

type InfoEntry = { infoModules?: InfoItem[] }

const empty: InfoEntry = {}
const initialState: VenueScoped<InfoEntry> = { venueDataMap: {} }

/** The list's number on the platform, the same for every venue. */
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

/** No request for the list has ended yet, be it well or badly. */
export const selectIsInfoPending = (state: RootState) => selectEntry(state) === empty

const item = recordOf<InfoItem>({ id: required(text), label: required(text) })
// an entry without a list is left out: after a start the screen then waits for one, and does not speak of a failure at once
const stored = recordOf<typeof initialState>({ venueDataMap: mapOf(recordOf({ infoModules: required(listOf(item)) })) })

export default sliceModule('info', slice.reducer, { decode: stored }, () => {
  reloadOnVenueChange(fetchInfoDataAsync, 'INFO')
})
