import type { RootState } from '@core/frame/createAppStore'
import { awaitedAsync, awaitedReducer } from '@core/state/awaited'
import { sliceModule } from '@core/state/sliceModule'

export type VenueEvent = { id: string }

const none: VenueEvent[] = []

export const fetchEventsAsync = awaitedAsync('events/fetch')

/** Stands in until events are loaded: there are none. */
export const selectAllEvents = (_state: RootState): VenueEvent[] => none

export default sliceModule('event', awaitedReducer({ venueDataMap: {} }))
