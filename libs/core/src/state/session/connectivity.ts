import type { RootState } from '@core/frame/start/createAppStore'
import { foreground, selectBaseUrl } from '@core/state/store/app'
import { startAppListening } from '@core/state/store/listeners'
import { retries } from '@core/state/store/retries'
import { sliceModule } from '@core/state/store/sliceModule'
import { createAppAsyncThunk, type StoreApi } from '@core/state/store/store'
import { network } from '@device/network'
import { withTimeout } from '@device/withTimeout'
import { createSlice, type PayloadAction, type UnknownAction } from '@reduxjs/toolkit'

/** "degraded": the phone has a network, but the platform is unreachable. */
export type ConnectivityStatus = 'unknown' | 'offline' | 'degraded' | 'online'

/** Never rejects. */
export async function resolveConnectivityStatus(baseUrl: string): Promise<ConnectivityStatus> {
  if (!(await hasNetwork())) return 'offline'
  return (await isReachable(`${baseUrl}/health`)) ? 'online' : 'degraded'
}

/** Whether the platform is reachable. An internet connection alone is not enough. */
export const checkInternetConnection = async (baseUrl: string) => (await resolveConnectivityStatus(baseUrl)) === 'online'

async function hasNetwork() {
  try {
    return (await network()).connected === true
  } catch {
    return false
  }
}

/** Any reply counts, including an error. */
async function isReachable(url: string) {
  try {
    await withTimeout(3000, (signal) => fetch(url, { method: 'HEAD', signal }))
    return true
  } catch {
    return false
  }
}

/** Number of replies from the platform so far. */
let replyCount = 0

/** Updates the status. Skips the probe if the platform has just replied. */
export const recheckConnectivityAsync = createAppAsyncThunk<ConnectivityStatus, 'platformReplied' | undefined>(
  'connectivity/recheck',
  async (reason, { getState }) => {
    if (reason === 'platformReplied') return 'online'
    const before = replyCount
    const status = await resolveConnectivityStatus(selectBaseUrl(getState()))
    // the network may be lost by now. If the status were "online" then, failed work would not be retried when the network returns.
    if (!(await hasNetwork())) return 'offline'
    return status === 'degraded' && replyCount > before ? 'online' : status
  },
)

/** Call this for every reply from the platform, including errors. */
export function markPlatformReachable({ getState, dispatch }: StoreApi) {
  replyCount += 1
  // if the status is "offline", the reply may be from a network that has just been lost: probe again
  if (!selectIsOnline(getState())) dispatch(recheckConnectivityAsync(selectIsOffline(getState()) ? undefined : 'platformReplied'))
}

/** Whether the platform has just become reachable, also for the first time. */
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

// not persisted: the network may be different at the next start
export default sliceModule('connectivity', slice.reducer, { only: [] }, () => {
  // tests create several stores: drop the retries of the previous one
  retries.cancelAll()
  startAppListening({
    predicate: (action, after, before) => foreground.match(action) || hasComeOnline(action, after, before),
    effect: () => retries.runAll(),
  })
})
