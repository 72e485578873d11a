import { createAppStore } from '@core/frame/start/createAppStore'
import { setSelectedVenue } from '@core/state/content/venueSelection'
import { config, venues } from '@testing/config'
import { startTestServer } from '@testing/testServer'
import { fetchVenueHoursAsync, selectDays, selectTodayHours } from './venueHours'

const [cindora, marivel] = venues as [(typeof venues)[0], (typeof venues)[0]]

beforeEach(() => {
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['nextTick', 'setImmediate'] })
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation(() => {})
})
afterEach(() => jest.useRealTimers())

async function start() {
  const asked: unknown[] = []
  const replies: (() => object | number)[] = []
  const server = await startTestServer(({ url, headers }, response) => {
    asked.push([url, headers['x-customer-id']])
    const reply = replies.shift()?.() ?? 500
    const status = typeof reply === 'number' ? reply : 200
    response.writeHead(status, { 'Content-Type': 'application/json' }).end(JSON.stringify(reply))
  })
  const { store } = createAppStore({ ...config, baseUrl: server.origin }, venues)
  return { store, server, asked, replies }
}

test('hours belong to the venue that they were asked for, and stay until others arrive', async () => {
  const { store, server, asked, replies } = await start()
  const days = [{ date: '2026-07-04', hours: [{ label: 'Park' }] }]
  const fetchHours = () => store.dispatch(fetchVenueHoursAsync()).unwrap()

  store.dispatch(setSelectedVenue(cindora))
  // the guest goes on before the reply is there
  replies.push(() => {
    store.dispatch(setSelectedVenue(marivel))
    return { days }
  })
  await fetchHours()
  expect(asked).toEqual([['/api/v2/venues/ZANO_CR/venue-hours?days=120', 'zano']])
  expect(selectDays(store.getState())).toBeUndefined()

  store.dispatch(setSelectedVenue(cindora))
  replies.push(() => 500)
  await fetchHours()
  expect(selectDays(store.getState())).toEqual(days)
  await server.stop()
})

test.each([
  ['2026-07-04', ['Park']],
  ['2026-07-05', []],
  ['2026-07-06', undefined],
])('on %s the rows of today are %j', (today, labels) => {
  jest.setSystemTime(new Date(`${today}T23:30:00`))
  const { store } = createAppStore(config, venues)
  const data = {
    days: [
      { date: '2026-07-04', hours: [{ label: 'Park' }] },
      { date: '2026-07-05', hours: [] },
    ],
  }
  store.dispatch(setSelectedVenue(cindora))
  store.dispatch(fetchVenueHoursAsync.fulfilled({ venueId: cindora.venueId, data }, ''))
  expect(selectTodayHours(store.getState())?.map(({ label }) => label)).toEqual(labels)
})
