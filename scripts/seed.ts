import { compressMapGrid } from '../libs/core/src/map/mapGridCoding'
import { formatPoiData } from '../libs/core/src/points/poiRecord'
import { parks } from '../services/data/parks/parkOf'
import { startPlatform } from '../services/platform'
import { clientId, clientSecret } from '../services/settings'

/** What the app knows of its venues before it has reached the platform at `address`, in the form in which its slices hold it. */
export async function seed(address: string): Promise<string> {
  const { origin, stop } = await startPlatform(0)
  const form = { grant_type: 'urn:halvo:oauth2:grant-type:anonymous', client_id: clientId, client_secret: clientSecret }
  const session = await (await fetch(`${origin}/oauth/token`, { method: 'POST', body: new URLSearchParams(form) })).json()
  const read = async (path: string) => (await fetch(origin + path, { headers: { Authorization: `Bearer ${session.access_token}` } })).json()

  const known: Record<'venue' | 'map' | 'poi' | 'poiCategories', Record<string, unknown>> = {
    venue: {},
    map: {},
    poi: {},
    poiCategories: {},
  }
  for (const venueId of parks.flatMap(({ events }) => Object.keys(events))) {
    const venue = `/api/v1/public/venues/${venueId}`
    known.venue[venueId] = await read(venue)
    const [{ default: _default, ...first }] = await read(`${venue}/maps`)
    const map = await read(`${venue}/maps/${first.mapId}`)
    known.map[venueId] = { maps: [{ ...first, _default }], defaultMap: { ...map, mapGrid: compressMapGrid(map.mapGrid) } }
    const places = formatPoiData(await read(`/api/v2/pois?venueId=${venueId}`))
    // a wait of the day on which the app was built would be told as if it were of this minute
    known.poi[venueId] = places.map((place) => ({
      ...place,
      extensions: place.extensions?.filter(({ id }) => id !== 'internalLegacyCurrentStatus'),
    }))
    known.poiCategories[venueId] = await read(`/api/v2/poi-categories?venueId=${venueId}`)
  }
  stop()
  return JSON.stringify(known).replaceAll(origin, address)
}
