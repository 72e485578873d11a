import type { RootState } from '@core/frame/start/createAppStore'
import { foreground, selectBaseUrl } from '@core/state/store/app'
import { startAppListening } from '@core/state/store/listeners'
import { retries } from '@core/state/store/retries'
import { sliceModule } from '@core/state/store/sliceModule'
import { createAppAsyncThunk, type StoreApi } from '@core/state/store/store'
import { network } from '@device/network'
import { withTimeout } from '@device/withTimeout'
import { createSlice, type PayloadAction, type UnknownAction } from '@reduxjs/toolkit'

/** Degraded: the phone has a network, but the platform does not answer through it. */
export type ConnectivityStatus = 'unknown' | 'offline' | 'degraded' | 'online'

/** Never rejects. */
export async function resolveConnectivityStatus(baseUrl: string): Promise<ConnectivityStatus> {
  if (!(await hasNetwork())) return 'offline'
  return (await answers(`${baseUrl}/health`)) ? 'online' : 'degraded'
}

export const checkInternetConnection = async (baseUrl: string) => (await resolveConnectivityStatus(baseUrl)) === 'online'

async function hasNetwork() {
  try {
    return (await network()).connected === true
  } catch {
    return false
  }
}

/** Any reply will do, an error too. */
async function answers(url: string) {
  try {
    await withTimeout(3000, (signal) => fetch(url, { method: 'HEAD', signal }))
    return true
  } catch {
    return false
  }
}

/** How many replies have come from the platform. */
let replies = 0

/** A reply, whatever it says, is worth more than a probe. */
export const recheckConnectivityAsync = createAppAsyncThunk<ConnectivityStatus, 'answered' | undefined>(
  'connectivity/recheck',
  async (hasAnswered, { getState }) => {
    if (hasAnswered) return 'online'
    const before = replies
    const status = await resolveConnectivityStatus(selectBaseUrl(getState()))
    // the network may have gone meanwhile: with "online" here, its return would be no change, and nothing would be tried again
    if (!(await hasNetwork())) return 'offline'
    return status === 'degraded' && replies > before ? 'online' : status
  },
)

/** Tells of each reply of the platform. */
export function markPlatformReachable({ getState, dispatch }: StoreApi) {
  replies += 1
  // one may still arrive from a network that has just gone
  if (!selectIsOnline(getState())) dispatch(recheckConnectivityAsync(selectIsOffline(getState()) ? undefined : 'answered'))
}

/** The platform can be reached again, or for the first time. */
export const hasComeOnline = (action: UnknownAction, after: RootState, before: RootState) =>
  recheckConnectivityAsync.fulfilled.match(action) && selectIsOnline(after) && !selectIsOnline(before)

type ConnectivityState = { status: ConnectivityStatus }

const initialState: ConnectivityState = { status: 'unknown' }

const slice = createSlice({
  name: 'connectivity',
  initialState,
  reducers: {
    setConnectivityStatus: (state, { payload }: PayloadAction<ConnectivityStatus>) => {
      state.status = payload
    },
  },
  extraReducers: (builder) => {
    builder.addCase(recheckConnectivityAsync.fulfilled, (state, { payload }) => {
      state.status = payload
    })
  },
})

export const { setConnectivityStatus } = slice.actions

export const selectConnectivityStatus = (state: RootState): ConnectivityStatus => state.connectivity?.status ?? 'unknown'
export const selectIsOnline = (state: RootState) => selectConnectivityStatus(state) === 'online'
export const selectIsDegraded = (state: RootState) => selectConnectivityStatus(state) === 'degraded'
export const selectIsOffline = (state: RootState) => selectConnectivityStatus(state) === 'offline'

// nothing is kept: yesterday's network says nothing of today's
export default sliceModule('connectivity', slice.reducer, { only: [] }, () => {
  retries.cancelAll()
  startAppListening({
    predicate: (action, after, before) => foreground.match(action) || hasComeOnline(action, after, before),
    effect: () => retries.runAll(),
  })
})
