import type { RootState } from '@core/frame/start/createAppStore'
import { entryOf, fetchOfVenue, reloadWithVenue, selectActiveEntry, type VenueScoped } from '@core/state/content/venueScoped'
import { callPlatform } from '@core/state/session/callPlatform'
import { recordsIn } from '@core/state/store/isRecord'
import { listOf, mapOf, needed, recordOf, text } from '@core/state/store/kinds'
import { sliceModule } from '@core/state/store/sliceModule'
import { createSlice } from '@reduxjs/toolkit'

/** A row of the list. Those of the platform have no address of their own: it stands among the venue's details. */
export type InfoItem = { id: string; label: string; url?: string; description?: string }

type InfoEntry = { infoModules?: InfoItem[] }

const empty: InfoEntry = {}
const initialState: VenueScoped<InfoEntry> = { venueDataMap: {} }

/** The list's number on the platform, the same for every venue. */
const LIST_ID = 3

export const fetchInfoDataAsync = fetchOfVenue('info/fetch', 'info', async (venueId, api) => {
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
      const entry = entryOf(state, venueId, empty)
      if (modules) entry.infoModules = modules
    })
  },
})

export const { clearInfo } = slice.actions

const selectEntry = selectActiveEntry((state: RootState) => state.info, empty)

export const selectInfoModules = (state: RootState) => selectEntry(state).infoModules

/** No request for the list has ended yet, be it well or badly. */
export const selectIsInfoAwaited = (state: RootState) => selectEntry(state) === empty

const item = recordOf<InfoItem>({ id: needed(text), label: needed(text) })
// an entry without a list is left out: after a start the screen then waits for one, and does not speak of a failure at once
const stored = recordOf<typeof initialState>({ venueDataMap: mapOf(recordOf({ infoModules: needed(listOf(item)) })) })

export default sliceModule('info', slice.reducer, { kind: stored }, () => {
  reloadWithVenue(fetchInfoDataAsync, 'INFO')
})
