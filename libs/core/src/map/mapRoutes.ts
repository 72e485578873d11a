import type { RootState } from '@core/frame/start/createAppStore'
import type { LocalReply, LocalRoute } from '@device/localServer'
import { decompressVenueMap } from './mapGridCoding'

// Routes of the local server. They answer the web map's platform requests from the store, so that the map also works offline.

type ReadState = () => RootState

const reply = (status: number, body: unknown): LocalReply => ({
  status,
  headers: { 'Content-Type': 'application/json' },
  body: JSON.stringify(body),
})
const notFound = (error: string) => reply(404, { error })

/** A paged reply with all entries on one page. */
const page = (content: unknown[]) =>
  reply(200, {
    content,
    last: true,
    totalPages: 1,
    totalElements: content.length,
    numberOfElements: content.length,
    first: true,
    size: 2 ** 31 - 1,
    number: 0,
  })

/** Ignores inherited members: a query may contain "constructor". */
const entryOf = <Entry>(table: Record<string, Entry>, venueId = ''): Entry | undefined =>
  Object.hasOwn(table, venueId) ? table[venueId] : undefined

/** A venue, the list of its maps ("/maps"), or one of them ("/maps/17"). */
const venuePath = /^\/api\/v1\/public\/venues\/([^/]+)(\/maps\/\d+\/?|\/maps\/?)?$/

function resourceOf(part?: string) {
  if (!part) return 'venue'
  return /\d/.test(part) ? 'map' : 'maps'
}

/** Venues and their maps. Requests for data that the store lacks go to `fallback`. */
export const createVenueSliceRouteHandler =
  (readState: ReadState, fallback?: LocalRoute): LocalRoute =>
  (request) => {
    const [found, venueId, part] = request.path.match(venuePath) ?? []
    if (request.method !== 'GET' || !found) return notFound('not_found')

    const { map, venue } = readState()
    const { maps, defaultMap } = entryOf(map.venueDataMap, venueId) ?? {}
    const data = {
      venue: entryOf(venue.venueDataMap, venueId)?.venueResponse,
      // the typed client renames `default`, but the web map expects the platform's name
      maps: maps?.map(({ _default, ...rest }) => ({ default: _default, ...rest })),
      // always the default map: the store has no other
      map: decompressVenueMap(defaultMap),
    }
    const resource = resourceOf(part)
    if (data[resource]) return reply(200, data[resource])
    return fallback ? fallback(request) : notFound(`${resource}_not_found`)
  }

/** Points and their categories. Returns 404 for data that the store lacks, without asking the platform. */
export const createPoiSliceRouteHandler =
  (readState: ReadState): LocalRoute =>
  ({ method, path, query }) => {
    if (method !== 'GET') return notFound('not_found')
    const { data, categories } = entryOf(readState().poi.venueDataMap, query.venueId) ?? {}
    if (path === '/api/v2/pois') return Array.isArray(data) ? page(data) : notFound('pois_not_found')
    if (path === '/api/v2/poi-categories') return categories ? reply(200, categories) : notFound('categories_not_found')
    return notFound('not_found')
  }

/** Events. A venue without events gets an empty page. */
export const createEventSliceRouteHandler =
  (readState: ReadState): LocalRoute =>
  ({ method, path, query }) => {
    if (method !== 'GET' || path !== '/api/v2/events') return notFound('not_found')
    const { ids = [], entities = {} } = entryOf(readState().event.venueDataMap, query.venueId) ?? {}
    return page(ids.flatMap((id) => entities[id] ?? []))
  }
