import { setTimeout as sleep } from 'node:timers/promises'
import { clearGeofenceRegistrationSquelch } from '@core/location/geofenceRegistration'
import { phone } from '@device/phone'
import { localPlatform } from '@testing/localPlatform'
import { localServer } from '@testing/localServer'
import { startApp } from '@testing/startApp'
import {
  fetchVenueDataAsync,
  fetchVenueMapAsync,
  refreshAllVenueGeofencesAsync,
  refreshVenueDistancesAsync,
  selectGeofenceData,
  selectUserDistanceFromVenueByVenueId,
  selectVenueDataMap,
  selectVenueMapOverlay,
  selectVenueTimezone,
} from './venue'
import { selectVenueAddress } from './venueDetails'

beforeEach(() => clearGeofenceRegistrationSquelch())

describe('venue records', () => {
  const fetchSpy = jest.spyOn(globalThis, 'fetch')
  let replies: Record<string, object> = {}
  let pending = 0
  let maxPending = 0
  const server = localServer(async ({ url }) => {
    maxPending = Math.max(maxPending, ++pending)
    await sleep(20)
    pending--
    return replies[url.split('/').pop()!] ?? 500
  })

  const ids = ['A', 'B', 'C', 'D']
  const venues = ids.map((venueId) => ({ venueId, brandId: venueId, name: venueId }))
  const start = (venue?: string) => startApp({ baseUrl: server.origin, brandVenueId: 'Z', features: [], venues, venue })

  beforeEach(() => {
    fetchSpy.mockClear()
    maxPending = 0
    replies = Object.fromEntries([...ids, 'Z'].map((id) => [id, { id, timeZone: 'UTC' }]))
  })

  test('loads three venues at a time, the active one first', async () => {
    const { store } = await start('C')
    await store.dispatch(fetchVenueDataAsync())
    expect(fetchSpy.mock.calls.map(([url]) => String(url).at(-1))).toEqual(['C', 'A', 'B', 'D', 'Z'])
    expect(maxPending).toBe(3)
    expect(Object.keys(selectVenueDataMap(store.getState())).sort()).toEqual(['A', 'B', 'C', 'D', 'Z'])
  })

  test('does not delay a venue that the guest enters in the meantime, and loads it only once', async () => {
    const { store, enter } = await start('C')
    const all = store.dispatch(fetchVenueDataAsync())
    enter('A')
    await store.dispatch(fetchVenueDataAsync('A'))
    expect(Object.keys(selectVenueDataMap(store.getState()))).toEqual(['A'])
    await all
    expect(fetchSpy).toHaveBeenCalledTimes(5)
  })

  test('keeps the record of a venue that fails to load, and updates the others', async () => {
    const { store, enter } = await start()
    await store.dispatch(fetchVenueDataAsync())
    replies = { A: { id: 'A', timeZone: 'Asia/Tokyo' }, B: Response.json('nonsense') }
    await store.dispatch(fetchVenueDataAsync())
    const zones = ['A', 'B', 'C'].map((venueId) => {
      enter(venueId)
      return selectVenueTimezone(store.getState())
    })
    expect(zones).toEqual(['Asia/Tokyo', 'UTC', 'UTC'])
  })

  test('registers the geofences of loaded venues, measures the distance to them, and uses the map tiles bundled with the app', async () => {
    const details = [{ id: 'mapExtra', value: [{ tileUrl: 'http://far/map.pmtiles' }] }]
    const location = { center: { lat: 10, lon: 20, latitude: 10, longitude: 20 }, radius: 500 }
    for (const id of ['A', 'B']) replies[id] = { id, location, details }
    phone.builtIn('DataPrepopulate', 'map_A.pmtiles', 'tiles')
    phone.permissions.location = phone.permissions.locationAlways = 'granted'
    phone.moveTo({ latitude: 10, longitude: 20 })

    const { store } = await start()
    await store.dispatch(fetchVenueDataAsync())
    await store.dispatch(refreshAllVenueGeofencesAsync())
    expect(phone.geofences.map(({ identifier }) => identifier).sort()).toEqual(['dynamic-user-location', 'venue:A', 'venue:B'])
    const { A, B } = selectVenueDataMap(store.getState())
    expect([A, B].map((venue) => venue?.venueResponse?.details)).toEqual([
      [{ id: 'mapExtra', value: [{ tileUrl: '/map_A.pmtiles' }] }],
      details,
    ])

    // 1500 m north of the centre: a degree of latitude is 111,195 m
    phone.moveTo({ latitude: 10 + 1500 / 111_195, longitude: 20 })
    await store.dispatch(refreshVenueDistancesAsync())
    expect(selectUserDistanceFromVenueByVenueId(store.getState(), 'A')).toBeCloseTo(1000, 0)
    expect(selectUserDistanceFromVenueByVenueId(store.getState(), 'C')).toBeUndefined()
    phone.permissions.location = 'refused'
    await store.dispatch(refreshVenueDistancesAsync())
    expect(selectUserDistanceFromVenueByVenueId(store.getState(), 'A')).toBeUndefined()
  })
})

test('also registers the geofences of venues that arrive during a registration', async () => {
  phone.permissions.location = phone.permissions.locationAlways = 'granted'
  phone.moveTo({ latitude: 10, longitude: 20 })
  const { store } = await startApp()
  const location = { center: { lat: 10, lon: 20 }, radius: 500 }
  for (const id of ['A', 'B']) store.dispatch(fetchVenueDataAsync.fulfilled({ [id]: { venueResponse: { id, location } } }, '', undefined))
  await store.dispatch(refreshAllVenueGeofencesAsync())
  expect(selectGeofenceData(store.getState())?.map(({ identifier }) => identifier)).toEqual(expect.arrayContaining(['venue:A', 'venue:B']))
})

const platform = localPlatform()

test('shows venues and their maps offline after one start with the platform', async () => {
  const visibleData = ({ store }: Awaited<ReturnType<typeof startApp>>) => {
    const state = store.getState()
    return { zone: selectVenueTimezone(state), address: selectVenueAddress(state), map: selectVenueMapOverlay(state) }
  }

  const online = await startApp({ platform, venue: 'ZANO_MV' })
  await online.store.dispatch(fetchVenueDataAsync())
  await online.store.dispatch(fetchVenueMapAsync())
  const shown = visibleData(online)
  expect(shown).toEqual({
    zone: 'Europe/Vienna',
    address: '12 Balloon Quay',
    map: {
      imageUrl: `${platform.config.baseUrl}/media/maps/ZANO_MV.png`,
      bounds: [
        [expect.closeTo(48.593, 3), expect.closeTo(15.389, 3)],
        [expect.closeTo(48.607, 3), expect.closeTo(15.411, 3)],
      ],
    },
  })
  await online.persistor.flush()

  const offline = await startApp({ venue: 'ZANO_MV' })
  expect(visibleData(offline)).toEqual(shown)
  await offline.store.dispatch(fetchVenueDataAsync())
  expect(visibleData(offline)).toEqual(shown)
  // the brand level has its own record
  offline.enter()
  expect(visibleData(offline).zone).toBe('UTC')
})
