import { awaitedAsync, awaitedReducer } from '@core/state/store/awaited'
import { sliceModule } from '@core/state/store/sliceModule'

export const fetchEntitlementsAsync = awaitedAsync<{ entitlementType: 'Ticket' | 'Entitlement'; placeIds?: string[] }>('entitlement/fetch')

export default sliceModule('entitlement', awaitedReducer({ ids: [], entities: {}, seasonPasses: {} }))
