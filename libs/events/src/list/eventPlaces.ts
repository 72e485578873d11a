import type { EventWithSchedules } from '../EventWithSchedules'

/** In degrees. */
export type Point = { latitude: number; longitude: number }

/** Where the guest is, and the venue's places by their ids. Without both, nothing goes by distance. */
export type EventPlaces = { userLocation?: Point; poiLookup?: Map<string, Point> }

type Placed = Pick<EventWithSchedules, 'associatedPois'>

/** The first of its places that is known. */
export const getEventLocation = ({ associatedPois = [] }: Placed, poiLookup?: Map<string, Point>): Point | undefined =>
  associatedPois.map(({ id }) => (id ? poiLookup?.get(id) : undefined)).find(Boolean)

const EARTH_RADIUS_METRES = 6_371_000
const inRadians = (degrees: number) => (degrees * Math.PI) / 180

export function haversineDistanceMetres(from: Point, to: Point): number {
  const latitude = inRadians(to.latitude - from.latitude)
  const longitude = inRadians(to.longitude - from.longitude)
  const half =
    Math.sin(latitude / 2) ** 2 + Math.sin(longitude / 2) ** 2 * Math.cos(inRadians(from.latitude)) * Math.cos(inRadians(to.latitude))
  return EARTH_RADIUS_METRES * 2 * Math.atan2(Math.sqrt(half), Math.sqrt(1 - half))
}

/** In metres from the guest; without a known place, infinitely far. */
export function distanceOf(event: Placed, { userLocation, poiLookup }: EventPlaces): number {
  const place = getEventLocation(event, poiLookup)
  return place && userLocation ? haversineDistanceMetres(userLocation, place) : Number.POSITIVE_INFINITY
}
