import { awaitedAsync, awaitedReducer } from '@core/state/awaited'
import { sliceModule } from '@core/state/sliceModule'

export const fetchEntitlementsAsync = awaitedAsync<{ entitlementType: 'Ticket' | 'Entitlement'; placeIds?: string[] }>('entitlement/fetch')

export default sliceModule('entitlement', awaitedReducer({ ids: [], entities: {}, seasonPasses: {} }))
