import type { BaseUrls } from '../baseUrls'
import { mapGrid } from '../webMap/parkPlan'
import { parkOf, parks } from './parks/parkOf'
import { positionIn } from './parks/positionIn'

/** All venues with a map. Event venues have the map of their park, in other colours and with an id of its own. */
const venueIds = parks.flatMap(({ events }) => Object.keys(events))

const mapId = (venueId: string) => 11 + venueIds.indexOf(venueId)

export const mapsOf = (venueId: string) =>
  parkOf(venueId) ? [{ mapId: mapId(venueId), default: true, order: 1, title: 'Park map', versions: [] }] : []

export function mapWithId(id: string, { platform }: BaseUrls) {
  const venueId = venueIds.find((venueId) => String(mapId(venueId)) === id) ?? ''
  const park = parkOf(venueId)
  if (!park) return null
  const marker = (x: 0 | 1, y: 0 | 1) => ({ position: { x, y }, latLon: positionIn(park, [100 * x, 100 * y]) })
  return {
    image: { src: `${platform}/media/maps/${venueId}.png`, width: 2040, height: 2040 },
    mapGrid: mapGrid(park),
    localLinearTransformStrategy: { params: { positionMarkers: [marker(0, 0), marker(1, 0), marker(0, 1)] } },
  }
}
