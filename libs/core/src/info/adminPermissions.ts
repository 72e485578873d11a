import type { RootState } from '@core/frame/start/createAppStore'
import { createVenueThunk, ensureVenueEntry, reloadOnVenueChange, type VenueScoped } from '@core/state/content/venueScoped'
import { selectVenueId } from '@core/state/content/venueSelection'
import { decodeUserTags } from '@core/state/guest/userTags'
import { selectAuthUserId } from '@core/state/session/auth'
import { clearAll as clearSession } from '@core/state/session/authActions'
import { callPlatform } from '@core/state/session/callPlatform'
import { mapOf, recordOf } from '@core/state/store/decoders'
import { sliceModule } from '@core/state/store/sliceModule'
import { createSlice } from '@reduxjs/toolkit'

type TagValue = { tagValue?: string; tagExpiration?: string }

type AdminPermissionsVenueEntry = { userAdminTags?: { tagMap?: Record<string, TagValue[]> }[] }

const empty: AdminPermissionsVenueEntry = {}
const initialState: VenueScoped<AdminPermissionsVenueEntry> = { venueDataMap: {} }

/** Loads the guest's tags for the selected venue, which include their permissions as a member of its staff. */
export const fetchAdminPermissionsAsync = createVenueThunk(
  'adminPermissions/fetch',
  'admin permissions',
  async (venueId, api) => {
    const uuid = selectAuthUserId(api.getState()) ?? ''
    const data = await callPlatform(api, 'tag', 'UserTagsManagementApi', 'getUserTagsByUuidCustomerIdVenueId1', { venueId, uuid })
    return { data: decodeUserTags(data) }
  },
  { selectId: selectVenueId },
)

const slice = createSlice({
  name: 'adminPermissions',
  initialState,
  reducers: {
    clearAdminPermissions: (state) => {
      state.venueDataMap = {}
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(fetchAdminPermissionsAsync.fulfilled, (state, { payload: { venueId, data } }) => {
        const entry = ensureVenueEntry(state, venueId, empty)
        if (data) entry.userAdminTags = data
      })
      // the next session may belong to another guest
      .addCase(clearSession, (state) => {
        state.venueDataMap = {}
      }),
})

export const { clearAdminPermissions } = slice.actions

/** The guest's tags for the selected venue, for staff permissions. For their answers to preference questions, use `userPreferences`. */
export const selectUserTags = (state: RootState) => state.adminPermissions.venueDataMap[selectVenueId(state) ?? '']?.userAdminTags

/** Whether the guest may write the snow report. Only checks the first record that has the tag, and its first value. */
export function selectIsSnowReportAdmin(state: RootState, now = Date.now()): boolean {
  const granting = selectUserTags(state)?.find(({ tagMap }) => tagMap?.SnowreportAdministrator)
  const [value] = granting?.tagMap?.SnowreportAdministrator ?? []
  if (value?.tagValue !== 'true') return false
  return !value.tagExpiration || Date.parse(value.tagExpiration) >= now
}

const decodeStored = recordOf<typeof initialState>({ venueDataMap: mapOf(recordOf({ userAdminTags: decodeUserTags })) })

export default sliceModule('adminPermissions', slice.reducer, { decode: decodeStored }, () => {
  reloadOnVenueChange(fetchAdminPermissionsAsync, 'WEATHER')
})
