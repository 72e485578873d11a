import { fetchEventsAsync } from '@core/points/event'
import { setConnectivityStatus } from '@core/state/session/connectivity'
import { clock } from '@testing/clock'
import { localServer } from '@testing/localServer'
import { startApp } from '@testing/startApp'
import { until } from '@testing/until'
import { act, screen } from '@testing-library/react-native'
import { EventHomeCard } from './EventHomeCard'
import { EventListScreen } from './EventListScreen'

let calendar: object | number = 500
const server = localServer(({ url }) => (url.includes('/calendars/events') ? calendar : {}))

test('on an open list a card turns by itself when its show begins', async () => {
  clock.set('2026-07-04T19:29:30-06:00')
  const { store, draw } = await startApp({ venue: 'ZANO_CR' })
  const eventsSchedules = {
    events: [{ id: 'parade', title: 'Parade' }],
    schedules: [{ eventId: 'parade', start: '2026-07-04T19:30:00-06:00', end: '2026-07-04T21:00:00-06:00' }],
  }
  act(() => void store.dispatch(fetchEventsAsync.fulfilled({ venueId: 'ZANO_CR', eventsSchedules }, '')))
  await draw(<EventListScreen />)
  await until('the event is there', () => screen.queryByText('Today 7:30 PM'))
  await clock.pass(30_000)
  expect(screen.getByText('Ends at 9:00 PM')).toBeVisible()
})

test('a guest reads that nothing is on only when the platform has said so', async () => {
  calendar = 500
  const { store, draw } = await startApp({ baseUrl: server.origin, venue: 'ZANO_CR' })
  act(() => void store.dispatch(setConnectivityStatus('online')))
  await draw(
    <>
      <EventListScreen />
      <EventHomeCard />
    </>,
  )
  await until('list and card say so', () => screen.queryAllByText('Information not available at the moment.').length === 2)

  calendar = { events: [] }
  await act(() => store.dispatch(fetchEventsAsync()))
  expect(screen.getByText('No events match your filters.')).toBeVisible()
  expect(screen.getByText('No events listed for today.')).toBeVisible()
})
