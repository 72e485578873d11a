import { awaitedReducer } from '@core/state/store/awaited'
import { sliceModule } from '@core/state/store/sliceModule'

export type PoiVenueEntry = { data: unknown[] | null; lastFetched: number | null; categories?: unknown }

export type PoiState = { venueDataMap: Record<string, PoiVenueEntry> }

export default sliceModule('poi', awaitedReducer<PoiState>({ venueDataMap: {} }), { byVenue: true })
