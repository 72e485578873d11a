import { fetchEventsAsync } from '@core/points/event'
import { clock } from '@testing/clock'
import { startApp } from '@testing/startApp'
import { until } from '@testing/until'
import { act, screen } from '@testing-library/react-native'
import { EventListScreen } from './EventListScreen'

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
