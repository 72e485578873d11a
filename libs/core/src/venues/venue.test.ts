import { setTimeout as pass } from 'node:timers/promises'
import { createAppStore } from '@core/frame/start/createAppStore'
import { clearGeofenceRegistrationSquelch } from '@core/location/geofenceRegistration'
import { clearSelectedVenue, setSelectedVenue } from '@core/state/content/venueSelection'
import { authUpdateAsync } from '@core/state/session/authUpdate'
import type { AppConfig } from '@core/state/store/app'
import { phone } from '@device/phone'
import { config, venues } from '@testing/config'
import { startTestPlatform, testClient } from '@testing/testPlatform'
import { startTestServer } from '@testing/testServer'
import {
  fetchVenueDataAsync,
  fetchVenueMapAsync,
  refreshAllVenueGeofencesAsync,
  refreshVenueDistancesAsync,
  selectUserDistanceFromVenueByVenueId,
  selectVenueDataMap,
  selectVenueMapOverlay,
  selectVenueTimezone,
} from './venue'
import { selectVenueAddress } from './venueDetails'

beforeEach(async () => {
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['Date', 'nextTick', 'queueMicrotask', 'setImmediate'] })
  for (const level of ['log', 'info', 'warn'] as const) jest.spyOn(console, level).mockReset()
  await clearGeofenceRegistrationSquelch()
})
afterEach(() => jest.useRealTimers())

/** Starts the app on this phone, as far as its stored state. */
async function start(changes: Partial<AppConfig>, ids = ['A', 'B', 'C', 'D']) {
  const offered = ids.map((venueId) => ({ venueId, brandId: venueId, name: venueId }))
  const { store, persistor } = createAppStore({ ...config, features: [], brandVenueId: 'Z', ...changes }, offered)
  await jest.advanceTimersByTimeAsync(100)
  const select = (venueId: string) => store.dispatch(setSelectedVenue(offered.find((venue) => venue.venueId === venueId)!))
  return { store, persistor, select }
}

describe('with a content service', () => {
  let server: Awaited<ReturnType<typeof startTestServer>>
  const asked = jest.spyOn(globalThis, 'fetch')
  let replies: Record<string, unknown> = {}
  let open = 0
  let most = 0

  beforeAll(async () => {
    server = await startTestServer(async ({ url = '' }, response) => {
      const venueId = url.split('/').pop()!
      most = Math.max(most, ++open)
      await pass(20)
      open--
      const reply = replies[venueId]
      response.writeHead(reply ? 200 : 500, { 'Content-Type': 'application/json' }).end(JSON.stringify(reply))
    })
  })
  afterAll(() => server.stop())
  beforeEach(() => {
    asked.mockClear()
    most = 0
    replies = Object.fromEntries(['A', 'B', 'C', 'D', 'Z'].map((id) => [id, { id, timeZone: 'UTC' }]))
  })

  test('venues come three at a time, the active one first', async () => {
    const { store, select } = await start({ baseUrl: server.origin })
    select('C')
    await store.dispatch(fetchVenueDataAsync())
    expect(asked.mock.calls.map(([url]) => String(url).at(-1))).toEqual(['C', 'A', 'B', 'D', 'Z'])
    expect(most).toBe(3)
    expect(Object.keys(selectVenueDataMap(store.getState())).sort()).toEqual(['A', 'B', 'C', 'D', 'Z'])
  })

  test('a venue that cannot be had keeps its record, and the others get theirs', async () => {
    const { store, select } = await start({ baseUrl: server.origin })
    await store.dispatch(fetchVenueDataAsync())
    replies = { A: { id: 'A', timeZone: 'Asia/Tokyo' }, B: 'nonsense' }
    await store.dispatch(fetchVenueDataAsync())
    const zones = ['A', 'B', 'C'].map((venueId) => {
      select(venueId)
      return selectVenueTimezone(store.getState())
    })
    expect(zones).toEqual(['Asia/Tokyo', 'UTC', 'UTC'])
  })

  test('fetched venues have their fences watched and show the map tiles that came with the app', async () => {
    const details = [{ id: 'mapExtra', value: [{ tileUrl: 'http://far/map.pmtiles' }] }]
    const location = { center: { lat: 10, lon: 20, latitude: 10, longitude: 20 }, radius: 500 }
    for (const id of ['A', 'B']) replies[id] = { id, location, details }
    phone.builtIn('DataPrepopulate', 'map_A.pmtiles', 'tiles')
    phone.permissions.location = phone.permissions.locationAlways = 'granted'
    phone.moveTo({ latitude: 10, longitude: 20 })

    const { store } = await start({ baseUrl: server.origin })
    await store.dispatch(fetchVenueDataAsync())
    await store.dispatch(refreshAllVenueGeofencesAsync())
    expect(phone.fences.map(({ identifier }) => identifier)).toEqual(['venue:A', 'venue:B', 'dynamic-user-location'])
    const { A, B } = selectVenueDataMap(store.getState())
    expect([A, B].map((venue) => venue?.venueResponse?.details)).toEqual([
      [{ id: 'mapExtra', value: [{ tileUrl: '/map_A.pmtiles' }] }],
      details,
    ])

    phone.moveTo({ latitude: 10 + 1500 / 111_195, longitude: 20 })
    await store.dispatch(refreshVenueDistancesAsync())
    expect(selectUserDistanceFromVenueByVenueId(store.getState(), 'A')).toBeCloseTo(1000, 0)
    expect(selectUserDistanceFromVenueByVenueId(store.getState(), 'C')).toBeUndefined()
    phone.permissions.location = 'refused'
    await store.dispatch(refreshVenueDistancesAsync())
    expect(selectUserDistanceFromVenueByVenueId(store.getState(), 'A')).toBeUndefined()
  })
})

test('after one start with the platform, venues and their maps are there without it', async () => {
  const platform = await startTestPlatform()
  const changes = {
    baseUrl: platform.origin,
    brandVenueId: 'ZANO_ZAL',
    auth: { ...config.auth!, ...testClient, discoveryUrl: platform.origin },
  }
  const ids = venues.map(({ venueId }) => venueId)
  const seen = ({ store }: Awaited<ReturnType<typeof start>>) => {
    const state = store.getState()
    return { zone: selectVenueTimezone(state), address: selectVenueAddress(state), map: selectVenueMapOverlay(state) }
  }

  const online = await start(changes, ids)
  await online.store.dispatch(authUpdateAsync())
  online.select('ZANO_MV')
  await online.store.dispatch(fetchVenueDataAsync())
  await online.store.dispatch(fetchVenueMapAsync())
  const shown = seen(online)
  expect(shown).toEqual({
    zone: 'Europe/Vienna',
    address: '12 Balloon Quay',
    map: {
      imageUrl: `${platform.origin}/media/maps/marivel.png`,
      bounds: [
        [expect.closeTo(48.593, 3), expect.closeTo(15.389, 3)],
        [expect.closeTo(48.607, 3), expect.closeTo(15.411, 3)],
      ],
    },
  })
  await online.persistor.flush()
  platform.stop()

  const offline = await start(changes, ids)
  offline.select('ZANO_MV')
  expect(seen(offline)).toEqual(shown)
  await offline.store.dispatch(fetchVenueDataAsync())
  expect(seen(offline)).toEqual(shown)
  offline.store.dispatch(clearSelectedVenue())
  expect(seen(offline).zone).toBe('UTC')
}, 20_000)
