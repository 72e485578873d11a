import { awaitedAsync, awaitedReducer } from '@core/state/awaited'
import { sliceModule } from '@core/state/sliceModule'
import type { VenueRecord } from './builtInData'
import type { GeofenceRegion, VenueCircles } from './geofencing'

export type VenueResponse = VenueRecord & VenueCircles

export type VenueDataEntry = { venueResponse?: VenueResponse; geofencingData?: GeofenceRegion[] }

export type VenueState = { venueDataMap: Record<string, VenueDataEntry> }

/** Tasks that run without the store read this entry by hand. */
export const VENUE_PERSIST_KEY = 'venue'

export const fetchVenueDataAsync = awaitedAsync('venue/fetch')

export default sliceModule('venue', awaitedReducer<VenueState>({ venueDataMap: {} }), { key: VENUE_PERSIST_KEY })
