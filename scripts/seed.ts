import { compressMapGrid } from '../libs/core/src/map/mapGridCoding'
import { formatPoiData } from '../libs/core/src/points/poiRecord'
import { parks } from '../services/data/parks/parkOf'
import { startPlatform } from '../services/platform'
import { clientId, clientSecret } from '../services/settings'

/** Returns the content for a first start without a network, in the format of the app's slices. URLs in it refer to the platform at `baseUrl`. */
export async function seed(baseUrl: string): Promise<string> {
  const { origin, stop } = await startPlatform(0)
  const form = { grant_type: 'urn:halvo:oauth2:grant-type:anonymous', client_id: clientId, client_secret: clientSecret }
  const session = await (await fetch(`${origin}/oauth/token`, { method: 'POST', body: new URLSearchParams(form) })).json()
  const fetchJson = async (path: string) =>
    (await fetch(origin + path, { headers: { Authorization: `Bearer ${session.access_token}` } })).json()

  const content: Record<'venue' | 'map' | 'poi' | 'poiCategories', Record<string, unknown>> = {
    venue: {},
    map: {},
    poi: {},
    poiCategories: {},
  }
  for (const venueId of parks.flatMap(({ events }) => Object.keys(events))) {
    const venue = `/api/v1/public/venues/${venueId}`
    content.venue[venueId] = await fetchJson(venue)
    // the app's client renames `default` to `_default`
    const [{ default: _default, ...first }] = await fetchJson(`${venue}/maps`)
    const map = await fetchJson(`${venue}/maps/${first.mapId}`)
    content.map[venueId] = { maps: [{ ...first, _default }], defaultMap: { ...map, mapGrid: compressMapGrid(map.mapGrid) } }
    const places = formatPoiData(await fetchJson(`/api/v2/pois?venueId=${venueId}`))
    // without wait times: the app would show those of the build as current
    content.poi[venueId] = places.map((place) => ({
      ...place,
      extensions: place.extensions?.filter(({ id }) => id !== 'internalLegacyCurrentStatus'),
    }))
    content.poiCategories[venueId] = await fetchJson(`/api/v2/poi-categories?venueId=${venueId}`)
  }
  stop()
  return JSON.stringify(content).replaceAll(origin, baseUrl)
}
