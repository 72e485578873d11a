import { type Decoder, recordOf, required, text } from '@core/state/store/decoders'
import type { StoreApi } from '@core/state/store/store'
import { fetchVenueMaps } from './fetchVenueMaps'
import { computeMapBounds, type MapBounds, type PositionMarker } from './mapBounds'

/** The image of a venue's map, and its position on the earth. */
export type VenueMapOverlay = { imageUrl: string; bounds: MapBounds }

const bounds: Decoder<MapBounds> = (value) =>
  Array.isArray(value) && value.flat().filter(Number.isFinite).length === 4 ? (value as MapBounds) : undefined

export const readMapOverlay = recordOf<VenueMapOverlay>({ imageUrl: required(text), bounds: required(bounds) })

/** Returns null if the venue has no usable map or the request fails. */
export async function fetchVenueMapOverlay(api: StoreApi, venueId: string): Promise<VenueMapOverlay | null> {
  try {
    const { defaultMap } = await fetchVenueMaps(venueId, api)
    const { positionMarkers = [] } = (defaultMap?.localLinearTransformStrategy?.params ?? {}) as { positionMarkers?: PositionMarker[] }
    const imageUrl = defaultMap?.image?.src
    const corners = computeMapBounds(positionMarkers)
    return imageUrl && corners ? { imageUrl, bounds: corners } : null
  } catch {
    return null
  }
}
