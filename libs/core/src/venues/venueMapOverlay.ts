import { callPlatform } from '@core/state/session/callPlatform'
import type { StoreApi } from '@core/state/store/store'
import { computeMapBounds, type MapBounds, type PositionMarker } from './mapBounds'

/** The picture of a venue's map, and where on the earth it lies. */
export type VenueMapOverlay = { imageUrl: string; bounds: MapBounds }

/** Null for a venue that has no usable map, or none that could be fetched. */
export async function fetchVenueMapOverlay(api: StoreApi, venueId: string): Promise<VenueMapOverlay | null> {
  try {
    const maps = await callPlatform(api, 'content', 'PublicGraphicalMapApi', 'getVenueMapsUsingGET', { venueId })
    const { mapId } = maps.find(({ _default }) => _default) ?? maps[0] ?? {}
    if (!mapId) return null
    const map = await callPlatform(api, 'content', 'PublicGraphicalMapApi', 'getVenueMapUsingGET', { venueId, mapId })
    const { positionMarkers = [] } = (map.localLinearTransformStrategy?.params ?? {}) as { positionMarkers?: PositionMarker[] }
    const imageUrl = map.image?.src
    const bounds = computeMapBounds(positionMarkers)
    return imageUrl && bounds ? { imageUrl, bounds } : null
  } catch {
    return null
  }
}
