import { type Coordinates, getDistanceInMetres } from '@device/distance'
import type { EventWithSchedules } from '../EventWithSchedules'

/** The locations of the guest and, by id, of the venue's places. Sorting and filtering by distance need both. */
export type DistanceInputs = { userLocation?: Coordinates; poiLookup?: Map<string, Coordinates> }

type Placed = Pick<EventWithSchedules, 'associatedPois'>

/** The location of the event's first place that `poiLookup` has. */
export const getEventLocation = ({ associatedPois = [] }: Placed, poiLookup?: Map<string, Coordinates>): Coordinates | undefined =>
  associatedPois.map(({ id }) => (id ? poiLookup?.get(id) : undefined)).find(Boolean)

/** In metres; infinite if the location of the guest or of the event is unknown. */
export function distanceOf(event: Placed, { userLocation, poiLookup }: DistanceInputs): number {
  const place = getEventLocation(event, poiLookup)
  return place && userLocation ? getDistanceInMetres(userLocation, place) : Number.POSITIVE_INFINITY
}
