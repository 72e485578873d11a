import { awaitedReducer } from '@core/state/store/awaited'
import { sliceModule } from '@core/state/store/sliceModule'

export default sliceModule('storeCart', awaitedReducer({ cartsByScope: {} }), { only: ['cartsByScope'] })
