import type { RootState } from '@core/frame/start/createAppStore'
import { selectBaseUrl } from '@core/state/store/app'
import { sliceModule } from '@core/state/store/sliceModule'
import { createAppAsyncThunk } from '@core/state/store/store'
import { network } from '@device/network'
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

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
  const limit = new AbortController()
  const timer = setTimeout(() => limit.abort(), 3000)
  try {
    await fetch(url, { method: 'HEAD', signal: limit.signal })
    return true
  } catch {
    return false
  } finally {
    clearTimeout(timer)
  }
}

export const recheckConnectivityAsync = createAppAsyncThunk<ConnectivityStatus, void>('connectivity/recheck', (_, { getState }) =>
  resolveConnectivityStatus(selectBaseUrl(getState())),
)

export type ConnectivityState = { status: ConnectivityStatus }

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
export default sliceModule('connectivity', slice.reducer, { only: [] })
