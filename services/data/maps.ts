import type { Addresses } from '../addresses'
import { mapGrid } from './parkMaps'
import { venueRecords } from './venues'

/** An event is on the map of its park. */
const parks: Record<string, string> = {
  ZANO_CR: 'cindora',
  ZANO_CR_SD: 'cindora',
  ZANO_MV: 'marivel',
  ZANO_MV_WL: 'marivel',
  ZANO_AQ: 'aquenza',
  ZANO_OB: 'ombrey',
  ZANO_KRB: 'korrabin',
}

const mapId = (venueId: string) => 11 + Object.keys(parks).indexOf(venueId)

export const mapsOf = (venueId: string) =>
  parks[venueId] ? [{ mapId: mapId(venueId), default: true, order: 1, title: 'Park map', versions: [] }] : []

const metresPerDegree = 111_195

/** The map reaches as far as the venue's circle. */
export function mapWithId(id: string, addresses: Addresses) {
  const venue = venueRecords(addresses).find((record) => parks[record.id] && String(mapId(record.id)) === id)
  if (!venue || !('location' in venue)) return null
  const { center, radius } = venue.location
  const north = radius / metresPerDegree
  const east = north / Math.cos((center.lat * Math.PI) / 180)
  const marker = (x: 0 | 1, y: 0 | 1) => ({
    position: { x, y },
    latLon: { lat: center.lat + north * (1 - 2 * y), lon: center.lon + east * (2 * x - 1) },
  })

  const park = parks[venue.id]!
  return {
    image: { src: `${addresses.platform}/media/maps/${park}.png`, width: 2040, height: 2040 },
    mapGrid: mapGrid(park),
    localLinearTransformStrategy: { params: { positionMarkers: [marker(0, 0), marker(1, 0), marker(0, 1)] } },
  }
}
