import { awaitedReducer } from '@core/state/awaited'
import { sliceModule } from '@core/state/sliceModule'

export type PoiVenueEntry = { data: unknown[] | null; lastFetched: number | null; categories?: unknown }

export type PoiState = { venueDataMap: Record<string, PoiVenueEntry> }

export default sliceModule('poi', awaitedReducer<PoiState>({ venueDataMap: {} }))
