import { fetchEventsAsync } from '@core/points/event'
import { clock } from '@testing/clock'
import { startApp } from '@testing/startApp'
import { until } from '@testing/until'
import { act, screen } from '@testing-library/react-native'
import { PlanScreen } from './PlanScreen'
import { addToPlan } from './plan'

test('a planned event tells its next showing once the one before has begun', async () => {
  clock.travelTo('America/Denver')
  clock.set('2026-07-04T19:29:30-06:00')
  const { store, draw } = await startApp({ venue: 'ZANO_CR' })
  const schedules = ['19:30', '21:15'].map((start) => ({ eventId: 'parade', start: `2026-07-04T${start}:00-06:00` }))
  act(() => {
    store.dispatch(
      fetchEventsAsync.fulfilled({ venueId: 'ZANO_CR', eventsSchedules: { events: [{ id: 'parade', title: 'Parade' }], schedules } }, ''),
    )
    store.dispatch(addToPlan({ type: 'event', itemId: 'parade' }))
  })
  await draw(<PlanScreen />)
  await until('the plan is there', () => screen.queryByText('7:30'))
  await clock.pass(90_000)
  expect(screen.getByText('9:15')).toBeVisible()
})
