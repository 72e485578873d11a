import type { RootState } from '@core/frame/start/createAppStore'
import { awaitedAsync, awaitedReducer } from '@core/state/store/awaited'
import { sliceModule } from '@core/state/store/sliceModule'
import { createAction } from '@reduxjs/toolkit'

type VevEdeduState = {
  sdkState: 'UNINITIALIZED' | 'INITIALIZED'
  trackingState: 'ON' | 'OFF'
  trackingDurationSeconds: number
  trackingLocationsReceived: number
}

const initialState: VevEdeduState = {
  sdkState: 'UNINITIALIZED',
  trackingState: 'OFF',
  trackingDurationSeconds: 0,
  trackingLocationsReceived: 0,
}

// What the start-up asks of trail tracking, which is still to come.
export const updateTrackingDuration = createAction('vevEdedu/updateTrackingDuration')
export const initializeVevEdeduSdk = awaitedAsync<{ doneOnboarding: boolean }>('vevEdedu/init')
export async function initialiseBackgroundTrailTrackingUpdateTask(): Promise<void> {
  throw new Error('Trail tracking is not there yet')
}

export const selectVevEdeduTrackingState = (state: RootState) => state.vevEdedu.trackingState

// what only holds while the process runs is not kept: a restart finds tracking off
export default sliceModule('vevEdedu', awaitedReducer(initialState), {
  allBut: ['sdkState', 'trackingState', 'trackingDurationSeconds', 'trackingLocationsReceived'],
})
