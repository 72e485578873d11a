import { fetchEventsAsync } from '@core/points/event'
import { setConnectivityStatus } from '@core/state/session/connectivity'
import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { localServer } from '@testing/localServer'
import { startApp } from '@testing/startApp'
import { until } from '@testing/until'
import { act, screen } from '@testing-library/react-native'
import { EventHomeCard } from './EventHomeCard'
import { EventListScreen } from './EventListScreen'

let calendar: object | number = 500
const server = localServer(({ url }) => {
  if (url.includes('/calendars/events')) return calendar
  return url.includes('/event-categories') ? { categories: [{ id: 'music', label: 'Big stage' }] } : 404
})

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

test('a guest reads that nothing is on only when the platform has said so, be it at an earlier start', async () => {
  const open = async () => {
    const app = await startApp({ baseUrl: server.origin, venue: 'ZANO_CR' })
    act(() => void app.store.dispatch(setConnectivityStatus('online')))
    await app.draw(
      <>
        <EventListScreen />
        <EventHomeCard />
      </>,
    )
    return app
  }
  const unknown = () => screen.queryAllByText('Information not available at the moment.').length === 2
  const quit = async (isStored: (entry: string) => boolean) => {
    // what is large is written when the app rests
    phone.turn('background')
    await until('the programme is stored', () => isStored(phone.stored.get('persist:event:ZANO_CR') ?? ''))
    screen.unmount()
    phone.turn('active')
  }
  calendar = 500
  await open()
  await until('list and card say so', unknown)
  await quit((entry) => entry.includes('Big stage'))
  const { store } = await open()
  await until('they say so at the next start, too', unknown)

  calendar = { events: [] }
  await act(() => store.dispatch(fetchEventsAsync()))
  const saysNone = () => {
    expect(screen.getByText('No events match your filters.')).toBeVisible()
    expect(screen.getByText('No events listed for today.')).toBeVisible()
  }
  saysNone()
  await quit((entry) => entry.includes('isKnown'))
  calendar = 500
  await open()
  saysNone()
})
