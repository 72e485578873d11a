import { awaitedAsync, awaitedReducer } from './awaited'
import { sliceModule } from './sliceModule'

export const fetchHomeScreenOrderAsync = awaitedAsync('dynamicConfig/fetchHomeScreenOrder')
export const fetchStoreConfigAsync = awaitedAsync('dynamicConfig/fetchStoreConfig')
export const fetchParametersAsync = awaitedAsync('dynamicConfig/fetchParameters')

export default sliceModule('dynamicConfig', awaitedReducer({ homeScreenOrder: null }))
