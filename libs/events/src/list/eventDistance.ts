import { type Coordinates, getDistanceInMetres } from '@device/distance'
import type { EventWithSchedules } from '../EventWithSchedules'

/** The guest's location, and the venue's places by id. Sorting and filtering by distance need both. */
export type DistanceInputs = { userLocation?: Coordinates; poiLookup?: Map<string, Coordinates> }

type Placed = Pick<EventWithSchedules, 'associatedPois'>

/** The first place of the event that is known. */
export const getEventLocation = ({ associatedPois = [] }: Placed, poiLookup?: Map<string, Coordinates>): Coordinates | undefined =>
  associatedPois.map(({ id }) => (id ? poiLookup?.get(id) : undefined)).find(Boolean)

/** In metres from the guest; infinite without a known place. */
export function distanceOf(event: Placed, { userLocation, poiLookup }: DistanceInputs): number {
  const place = getEventLocation(event, poiLookup)
  return place && userLocation ? getDistanceInMetres(userLocation, place) : Number.POSITIVE_INFINITY
}
