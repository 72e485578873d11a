import { awaitedReducer } from '@core/state/store/awaited'
import { sliceModule } from '@core/state/store/sliceModule'

export type MapVenueEntry = { maps?: unknown; defaultMap?: unknown; lastFetched?: number; offlineMapPath?: string }

export type MapState = { venueDataMap: Record<string, MapVenueEntry> }

export default sliceModule('map', awaitedReducer<MapState>({ venueDataMap: {} }), { byVenue: true })
