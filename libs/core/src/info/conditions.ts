import { awaitedReducer } from '@core/state/awaited'
import { sliceModule } from '@core/state/sliceModule'

export default sliceModule('conditions', awaitedReducer({ venueDataMap: {} }), { only: ['venueDataMap'] })
