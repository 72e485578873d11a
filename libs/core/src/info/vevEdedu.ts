import { awaitedReducer } from '@core/state/awaited'
import { sliceModule } from '@core/state/sliceModule'

const initialState = { sdkState: 'UNINITIALIZED', trackingState: 'OFF', trackingDurationSeconds: 0, trackingLocationsReceived: 0 }

// what only holds while the process runs is not kept: a restart finds tracking off
export default sliceModule('vevEdedu', awaitedReducer(initialState), {
  allBut: ['sdkState', 'trackingState', 'trackingDurationSeconds', 'trackingLocationsReceived'],
})
