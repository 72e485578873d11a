/** The members of a point of interest that the map uses. */
export type MapPlace = {
  id: string
  name: string
  type?: { id: string }
  location?: { lat: number; lon: number }
  displayCategories?: { id: string; label: string }[]
  extensions?: { id: string; value: unknown }[]
}

type Marker = { position: { x: number; y: number }; latLon: { lat: number; lon: number } }
type VenueRecord = { details?: { id?: string; value?: unknown }[] }
type VenueMap = { mapGrid: number[][]; localLinearTransformStrategy: { params: { positionMarkers: Marker[] } } }

const parameters = new URLSearchParams(location.search)
export const venueId = parameters.get('venueId') ?? ''
export const highlightedPlaceId = parameters.get('highlight')
export const category = parameters.get('categories')

// the app's local server needs no token
const needsToken = parameters.get('enableAuthentication') !== 'false'
let token: Promise<string> | undefined

const fetchToken = async (): Promise<string> => (await (await fetch('token', { method: 'POST' })).json()).token

async function fetchJson<Reply>(path: string, isRetry = false): Promise<Reply> {
  if (needsToken) token ??= fetchToken()
  const reply = await fetch(path, { headers: token && { Authorization: `Bearer ${await token}` } })
  if (reply.status === 401 && token && !isRetry) {
    token = fetchToken()
    return fetchJson(path, true)
  }
  if (!reply.ok) throw new Error(`${path} failed with status ${reply.status}`)
  return reply.json()
}

const venue = `/api/v1/public/venues/${venueId}`

export const fetchPlaces = async () => (await fetchJson<{ content: MapPlace[] }>(`/api/v2/pois?venueId=${venueId}&state=ACTIVE`)).content

export async function fetchTileArchiveUrl(): Promise<string | undefined> {
  const { details = [] } = await fetchJson<VenueRecord>(venue)
  const extras = details.find(({ id }) => id === 'mapExtra')?.value as { tileUrl?: string }[] | undefined
  const url = extras?.find(({ tileUrl }) => tileUrl)?.tileUrl
  return url && new URL(url, location.href).href
}

/** `grid` has rows from north to south, with 1 for each walkable cell. The other members are the latitudes and longitudes of its edges. */
export type WalkableGrid = { grid: number[][]; north: number; south: number; west: number; east: number }

export async function fetchWalkableGrid(): Promise<WalkableGrid> {
  const [first] = await fetchJson<{ mapId: number }[]>(`${venue}/maps`)
  const { mapGrid, localLinearTransformStrategy } = await fetchJson<VenueMap>(`${venue}/maps/${first?.mapId}`)
  const corners = localLinearTransformStrategy.params.positionMarkers.map(({ latLon }) => latLon)
  const latitudes = corners.map(({ lat }) => lat)
  const longitudes = corners.map(({ lon }) => lon)
  return {
    grid: mapGrid,
    north: Math.max(...latitudes),
    south: Math.min(...latitudes),
    west: Math.min(...longitudes),
    east: Math.max(...longitudes),
  }
}
