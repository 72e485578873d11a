import { clock } from '@testing/clock'
import { localServer } from '@testing/localServer'
import { startApp } from '@testing/startApp'
import { fetchVenueHoursAsync, selectDays, selectTodayHours } from './venueHours'

const replies: (() => object | number)[] = []
const server = localServer(() => replies.shift()!())

test('hours belong to the venue that they were asked for, and stay until others arrive', async () => {
  const { store, enter } = await startApp({ baseUrl: server.origin, venue: 'ZANO_CR' })
  const days = [{ date: '2026-07-04', hours: [{ label: 'Park' }] }]
  const fetchHours = () => store.dispatch(fetchVenueHoursAsync()).unwrap()

  // the guest goes on before the reply is there
  replies.push(() => {
    enter('ZANO_MV')
    return { days }
  })
  await fetchHours()
  expect(server.asked).toMatchObject([{ url: '/api/v2/venues/ZANO_CR/venue-hours?days=120', headers: { 'x-customer-id': 'zano' } }])
  expect(selectDays(store.getState())).toBeUndefined()

  enter('ZANO_CR')
  replies.push(() => 500)
  await fetchHours()
  expect(selectDays(store.getState())).toEqual(days)
})

test.each([
  ['2026-07-04', ['Park']],
  ['2026-07-05', []],
  ['2026-07-06', undefined],
])('on %s the rows of today are %j', async (today, labels) => {
  clock.set(`${today}T23:30:00`)
  const { store } = await startApp({ venue: 'ZANO_CR' })
  const data = {
    days: [
      { date: '2026-07-04', hours: [{ label: 'Park' }] },
      { date: '2026-07-05', hours: [] },
    ],
  }
  store.dispatch(fetchVenueHoursAsync.fulfilled({ venueId: 'ZANO_CR', data }, ''))
  expect(selectTodayHours(store.getState())?.map(({ label }) => label)).toEqual(labels)
})

test.each([
  ['America/Denver', 'Europe/Vienna', '2026-07-04T22:30Z', '2026-07-05'],
  ['Asia/Tokyo', 'America/Denver', '2026-07-05T01:00Z', '2026-07-04'],
])('from %s, today in %s is the day of the park', async (home, timeZone, now, today) => {
  clock.travelTo(home)
  clock.set(now)
  const { store } = await startApp({ venue: 'ZANO_CR', seed: { venue: { ZANO_CR: { id: 'ZANO_CR', timeZone } } } })
  const days = ['2026-07-04', '2026-07-05'].map((date) => ({ date, hours: [{ label: date }] }))
  store.dispatch(fetchVenueHoursAsync.fulfilled({ venueId: 'ZANO_CR', data: { days } }, ''))
  expect(selectTodayHours(store.getState())?.map(({ label }) => label)).toEqual([today])
})
