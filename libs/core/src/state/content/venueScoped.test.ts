import { fetchConditionsDataAsync, selectConditionsData } from '@core/info/conditions'
import { fetchInfoDataAsync, selectInfoModules } from '@core/info/info'
import { fetchVenueHoursAsync, selectDays } from '@core/info/venueHours'
import { fetchVenueMapDataAsync, selectDefaultVenueMap } from '@core/map/map'
import { fetchEventsAsync, selectAllEvents } from '@core/points/event'
import { fetchPoiCategoriesAsync, fetchPoisAsync, selectPoiCategories, selectPois } from '@core/points/poi'
import { fetchProductDataAsync, selectProductList } from '@core/shop/product'
import { selectAuthUserId } from '@core/state/session/auth'
import { setToken } from '@core/state/session/authActions'
import { recheckConnectivityAsync, setConnectivityStatus } from '@core/state/session/connectivity'
import { clock } from '@testing/clock'
import { localServer } from '@testing/localServer'
import { startApp } from '@testing/startApp'
import { waitUntil } from '@testing/waitUntil'
import { createVenueThunk } from './venueScoped'
import { selectVenueId } from './venueSelection'

const replies: Record<string, object> = { '/maps': [{ mapId: 17 }] }
const platform = localServer(({ url }) => replies[Object.keys(replies).find((end) => url.split('?')[0]!.endsWith(end)) ?? ''] ?? 204)

test('concurrent calls share a request if they are for the same venue and the same guest', async () => {
  const { store, enter } = await startApp()
  const signIn = (uuid: string) => store.dispatch(setToken({ token: { accessToken: `e30.${btoa(JSON.stringify({ uuid }))}.` } }))
  const requests: string[] = []
  const fetchRights = createVenueThunk('rights/fetch', 'rights', async (venueId, { getState }) => {
    requests.push(`${venueId} ${selectAuthUserId(getState())}`)
    return { rights: requests.at(-1) }
  })
  const fetchForVenue = () => store.dispatch(fetchRights()).unwrap()

  signIn('mara')
  enter('ZANO_CR')
  const results = [fetchForVenue(), fetchForVenue()]
  enter('ZANO_MV')
  results.push(fetchForVenue())
  signIn('noor')
  results.push(fetchForVenue())
  expect((await Promise.all(results)).map(({ rights }) => rights)).toEqual(['ZANO_CR mara', 'ZANO_CR mara', 'ZANO_MV mara', 'ZANO_MV noor'])
  expect(requests).toHaveLength(3)
})

test('a later call does not wait for a request that never got a reply', async () => {
  const { store } = await startApp()
  let requestCount = 0
  const fetchRides = createVenueThunk('lost/fetch', 'rides', () => {
    requestCount += 1
    return requestCount === 1 ? new Promise<object>(() => {}) : Promise.resolve({ rides: 7 })
  })
  store.dispatch(fetchRides())
  await waitUntil('the request has been sent', () => requestCount)
  clock.set(Date.now() + 3_600_000)
  expect(await store.dispatch(fetchRides()).unwrap()).toMatchObject({ rides: 7 })
})

test('retries failed requests when the platform is back, for the active venue only', async () => {
  const { store, enter } = await startApp({ baseUrl: platform.origin })
  const requests: string[] = []
  const fetchRides = createVenueThunk('rides/fetch', 'rides', async (venueId) => {
    requests.push(venueId)
    if (requests.length < 4) throw new Error('No connection')
    return {}
  })
  const reconnect = async () => {
    store.dispatch(setConnectivityStatus('offline'))
    await store.dispatch(recheckConnectivityAsync())
    await clock.pass(0)
  }
  enter('ZANO_MV')
  await store.dispatch(fetchRides())
  enter('ZANO_CR')
  await store.dispatch(fetchRides())
  await reconnect()
  expect(requests).toEqual(['ZANO_MV', 'ZANO_CR', 'ZANO_CR'])
  await reconnect()
  await reconnect()
  expect(requests).toHaveLength(4)
  enter('ZANO_MV')
  await reconnect()
  expect(requests.slice(4)).toEqual(['ZANO_MV'])
})

const fail = (error: unknown): never => {
  throw error
}

test.each([
  ['fulfils with the venue id only', {}, { payload: { venueId: 'ZANO_ZAL' } }],
  ['fulfils with the fallback content', { fallback: () => ({ rides: null }) }, { payload: { venueId: 'ZANO_ZAL', rides: null } }],
  ['rejects if the fallback throws', { fallback: fail }, { error: { message: 'No connection' } }],
  ['rejects without a venue', { selectId: selectVenueId }, { error: { message: "can't fetch rides w/o venue id set" } }],
])('a failing request %s', async (_, options, outcome) => {
  const { store } = await startApp()
  const load = (): Promise<{ rides: string[] | null }> => Promise.reject(new Error('No connection'))
  expect(await store.dispatch(createVenueThunk('rides/fetch', 'rides', load, options)())).toMatchObject(outcome)
})

const places = [{ id: 'lake', title: 'Lake' }]

test.each([
  ['events', fetchEventsAsync, selectAllEvents, '/calendars/events', { events: places }, { events: [] }],
  ['hours', fetchVenueHoursAsync, selectDays, '/venue-hours', { days: [{ date: '2026-07-04', hours: [] }] }, { days: [] }],
  ['POIs', fetchPoisAsync, selectPois, '/pois', { content: places }, { content: [] }],
  ['POI categories', fetchPoiCategoriesAsync, selectPoiCategories, '/poi-categories', { content: [{ id: 'rides' }] }, { content: [] }],
  ['information', fetchInfoDataAsync, selectInfoModules, '/appmodules/3', [{ id: 'faq', label: 'Questions' }], []],
  ['products', fetchProductDataAsync, selectProductList, '/products/all', ['day'], []],
  ['map', fetchVenueMapDataAsync, selectDefaultVenueMap, '/maps/17', { order: 7 }, undefined],
  ['weather', fetchConditionsDataAsync, selectConditionsData, '/weather', { liftsOpen: 3 }, undefined],
] as const)('keeps the %s of a venue after an invalid reply, but accepts an empty list', async (...row) => {
  const [, fetchAsync, select, path, validReply, emptyReply] = row
  const { store } = await startApp({ baseUrl: platform.origin, venue: 'ZANO_CR' })
  const load = async (reply: object) => {
    replies[path] = reply
    await store.dispatch(fetchAsync())
    return select(store.getState())
  }
  const before = await load(validReply)
  expect(before).toMatchObject(Array.isArray(before) ? [expect.anything()] : {})
  expect(await load({})).toBe(before)
  expect(await load(Response.json('nonsense'))).toBe(before)
  if (emptyReply) expect(await load(emptyReply)).toEqual([])
})
