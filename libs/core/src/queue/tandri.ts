import { awaitedReducer } from '@core/state/awaited'
import { sliceModule } from '@core/state/sliceModule'

export default sliceModule('tandri', awaitedReducer({ venueDataMap: {}, errorLog: [] }), { only: ['venueDataMap'] })
