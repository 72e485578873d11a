import { type Decoder, recordOf, required, text } from '@core/state/store/decoders'
import type { StoreApi } from '@core/state/store/store'
import { fetchVenueMaps } from './fetchVenueMaps'
import { computeMapBounds, type MapBounds, type PositionMarker } from './mapBounds'

/** The picture of a venue's map, and where on the earth it lies. */
export type VenueMapOverlay = { imageUrl: string; bounds: MapBounds }

const bounds: Decoder<MapBounds> = (value) =>
  Array.isArray(value) && value.flat().filter(Number.isFinite).length === 4 ? (value as MapBounds) : undefined

export const readMapOverlay = recordOf<VenueMapOverlay>({ imageUrl: required(text), bounds: required(bounds) })

/** Null for a venue that has no usable map, or none that could be fetched. */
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
