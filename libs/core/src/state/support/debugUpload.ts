import type { RootState } from '@core/frame/start/createAppStore'
import { orqApiHeaders, requestWithAuthRetry } from '@core/state/session/gateway'
import { sliceModule } from '@core/state/store/sliceModule'
import { createAppAsyncThunk } from '@core/state/store/store'
import { createSlice } from '@reduxjs/toolkit'
import { buildDebugBundle } from './debugBundle'
import { uploadDebugBundle } from './uploadDebugBundle'

type DebugUploadState = {
  status: 'idle' | 'uploading' | 'succeeded' | 'failed'
  error?: string
  /** the number under which support finds the upload */
  caseId?: string
}

const initialState: DebugUploadState = { status: 'idle' }

export const selectDebugUploadEndpoint = (state: RootState) => state.app.debugUpload?.endpoint

export const uploadDebugBundleAsync = createAppAsyncThunk<{ caseId: string }, void>('debugUpload/upload', async (_, api) => {
  const state = api.getState()
  const endpoint = selectDebugUploadEndpoint(state)
  if (!endpoint) throw new Error('Debug upload endpoint is not configured for this app')

  const bundle = buildDebugBundle(state, state.app)
  return requestWithAuthRetry({
    ...api,
    requestLabel: 'debug-bundle-upload',
    runRequest: (now) => uploadDebugBundle({ endpoint, headers: orqApiHeaders(now), bundle }),
  })
})

const slice = createSlice({
  name: 'debugUpload',
  initialState,
  reducers: {
    resetDebugUploadStatus: () => initialState,
  },
  extraReducers: (builder) => {
    builder
      .addCase(uploadDebugBundleAsync.pending, (): DebugUploadState => ({ status: 'uploading' }))
      .addCase(uploadDebugBundleAsync.fulfilled, (_, { payload }): DebugUploadState => ({ status: 'succeeded', caseId: payload.caseId }))
      .addCase(uploadDebugBundleAsync.rejected, (_, { error }): DebugUploadState => ({ status: 'failed', error: error.message }))
  },
})

export const { resetDebugUploadStatus } = slice.actions

export const selectDebugUploadStatus = (state: RootState): DebugUploadState['status'] => state.debugUpload?.status ?? 'idle'
export const selectDebugUploadError = (state: RootState) => state.debugUpload?.error
export const selectDebugUploadCaseId = (state: RootState) => state.debugUpload?.caseId

export default sliceModule('debugUpload', slice.reducer, { only: [] })
