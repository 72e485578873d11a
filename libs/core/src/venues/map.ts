import { awaitedReducer } from '@core/state/awaited'
import { sliceModule } from '@core/state/sliceModule'

export type MapVenueEntry = { maps?: unknown; defaultMap?: unknown; lastFetched?: number; offlineMapPath?: string }

export type MapState = { venueDataMap: Record<string, MapVenueEntry> }

export default sliceModule('map', awaitedReducer<MapState>({ venueDataMap: {} }))
