import type { RootState } from '@core/frame/start/createAppStore'
import { awaitedAsync, awaitedReducer } from '@core/state/store/awaited'
import { sliceModule } from '@core/state/store/sliceModule'

export type VenueEvent = { id: string }

const none: VenueEvent[] = []

export const fetchEventsAsync = awaitedAsync('events/fetch')

/** Stands in until events are loaded: there are none. */
export const selectAllEvents = (_state: RootState): VenueEvent[] => none

export default sliceModule('event', awaitedReducer({ venueDataMap: {} }), { byVenue: true })
