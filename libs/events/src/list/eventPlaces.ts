import { getDistanceInMetres, type Place } from '@device/distance'
import type { EventWithSchedules } from '../EventWithSchedules'

/** Where the guest is, and the venue's places by their ids. Without both, nothing goes by distance. */
export type EventPlaces = { userLocation?: Place; poiLookup?: Map<string, Place> }

type Placed = Pick<EventWithSchedules, 'associatedPois'>

/** The first of its places that is known. */
export const getEventLocation = ({ associatedPois = [] }: Placed, poiLookup?: Map<string, Place>): Place | undefined =>
  associatedPois.map(({ id }) => (id ? poiLookup?.get(id) : undefined)).find(Boolean)

/** In metres from the guest; without a known place, infinitely far. */
export function distanceOf(event: Placed, { userLocation, poiLookup }: EventPlaces): number {
  const place = getEventLocation(event, poiLookup)
  return place && userLocation ? getDistanceInMetres(userLocation, place) : Number.POSITIVE_INFINITY
}
