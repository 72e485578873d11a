import { createBrandRegistry } from '@core/brand/brand'
import { buildBrand } from '@core/brand/buildBrand'
import { defaultBrand } from '@core/brand/defaultBrand'
import { HomeScreen } from '@core/home/HomeScreen'
import { fetchEventsAsync } from '@core/points/event'
import { setConnectivityStatus } from '@core/state/session/connectivity'
import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { localServer } from '@testing/localServer'
import { startApp } from '@testing/startApp'
import { waitUntil } from '@testing/waitUntil'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { EventHomeCard } from './EventHomeCard'
import { EventListScreen } from './EventListScreen'

let calendar: object | number = 500
const server = localServer(({ url }) => {
  if (url.includes('/calendars/events')) return calendar
  return url.includes('/event-categories') ? { categories: [{ id: 'music', label: 'Big stage' }] } : 404
})

test('updates an event automatically when it starts', async () => {
  clock.set('2026-07-04T19:29:30-06:00')
  const { store, renderScreen } = await startApp({ venue: 'ZANO_CR' })
  const eventsSchedules = {
    events: [{ id: 'parade', title: 'Parade' }],
    schedules: [{ eventId: 'parade', start: '2026-07-04T19:30:00-06:00', end: '2026-07-04T21:00:00-06:00' }],
  }
  act(() => void store.dispatch(fetchEventsAsync.fulfilled({ venueId: 'ZANO_CR', eventsSchedules }, '')))
  await renderScreen(<EventListScreen />)
  await waitUntil('the event is shown', () => screen.queryByText('Today 7:30 PM'))
  await clock.pass(30_000)
  expect(screen.getByText('Ends at 9:00 PM')).toBeVisible()
})

test('a category filter that has no checkbox is cleared when the guest ticks another category', async () => {
  calendar = { events: ['music', 'late-rides'].map((id) => ({ id, title: `Show of ${id}`, displayCategories: [{ id }] })) }
  // the platform's list of categories, which the checkboxes show, has no "late-rides"
  const { renderScreen } = await startApp({ baseUrl: server.origin, venue: 'ZANO_CR' })
  await renderScreen(<EventListScreen />)
  const shownTitles = () => screen.queryAllByText(/^Show of/).map(({ props }) => props.children)
  await waitUntil('the categories are shown', () => screen.queryByText('Big stage'))
  fireEvent.press(await screen.findByRole('button', { name: 'Filter to Late Rides' }))
  expect(shownTitles()).toEqual(['Show of late-rides'])
  fireEvent.press(screen.getByRole('button', { name: 'Filter events' }))
  fireEvent.press(await screen.findByRole('checkbox', { name: 'Big stage' }))
  expect(shownTitles()).toEqual(['Show of music'])
})

test('says that there are no events only if the platform has confirmed it, also after a restart', async () => {
  const open = async () => {
    const app = await startApp({ baseUrl: server.origin, venue: 'ZANO_CR' })
    act(() => void app.store.dispatch(setConnectivityStatus('online')))
    await app.renderScreen(
      <>
        <EventListScreen />
        <EventHomeCard />
      </>,
    )
    return app
  }
  const areBothUnavailable = () => screen.queryAllByText('Information not available at the moment.').length === 2
  const quit = async (isStored: (entry: string) => boolean) => {
    // large slices are persisted when the app is idle or goes to the background
    phone.setAppState('background')
    await waitUntil('the events are persisted', () => isStored(phone.stored.get('persist:event:ZANO_CR') ?? ''))
    screen.unmount()
    phone.setAppState('active')
  }
  calendar = 500
  await open()
  await waitUntil('list and card show the error', areBothUnavailable)
  await quit((entry) => entry.includes('Big stage'))
  const { store } = await open()
  await waitUntil('they show the error again after a restart', areBothUnavailable)

  calendar = { events: [] }
  await act(() => store.dispatch(fetchEventsAsync()))
  const expectNoEvents = () => {
    expect(screen.getByText('No events match your filters.')).toBeVisible()
    expect(screen.getByText('No events listed for today.')).toBeVisible()
  }
  expectNoEvents()
  await quit((entry) => entry.includes('isKnown'))
  calendar = 500
  await open()
  expectNoEvents()
})

const show = (eventId: string, day: number, starts: string, ends: string) => ({
  eventId,
  start: `2026-07-0${day}T${starts}-06:00`,
  end: `2026-07-0${day}T${ends}-06:00`,
})

test('keeps the home card up to date after an hour, on the next day and after a connection loss', async () => {
  clock.setTimeZone('America/Denver')
  clock.set('2026-07-04T09:30-06:00')
  const events = ['Rope', 'Brass'].map((title) => ({ id: title, title }))
  const today = [show('Rope', 4, '10:00', '10:20'), show('Rope', 4, '14:00', '14:20'), show('Brass', 4, '11:00', '12:00')]
  calendar = { events, schedules: today }
  const baseBrand = buildBrand({ inheritFrom: [defaultBrand], homeScreenFallback: [{ collection: 'event_home_cards' }] })
  const brands = createBrandRegistry({ brands: {}, baseBrand })
  const { store, renderScreen } = await startApp({ baseUrl: server.origin, venue: 'ZANO_CR', features: ['EVENTS'], brands })
  const setStatus = (status: 'online' | 'offline') => act(() => void store.dispatch(setConnectivityStatus(status)))
  const shownTexts = () => screen.queryAllByText(/^(Rope|Brass|.*, \d+:\d\d [ap]m)$/).map(({ props }) => props.children)
  setStatus('online')
  await renderScreen(<HomeScreen />)
  await waitUntil('the events are shown', () => shownTexts().length)
  expect(shownTexts()).toEqual(['Rope', 'Today, 10:00 am', 'Brass', 'Today, 11:00 am'])

  await clock.pass(3_600_000)
  expect(shownTexts()).toEqual(['Brass', 'Today, 11:00 am', 'Rope', 'Today, 2:00 pm'])

  phone.setAppState('background')
  clock.set('2026-07-05T09:30-06:00')
  calendar = { events, schedules: [show('Rope', 5, '13:00', '13:20'), show('Brass', 5, '12:00', '13:00')] }
  act(() => phone.setAppState('active'))
  await waitUntil('the events of the new day are shown', () => shownTexts().includes('Today, 1:00 pm'))
  expect(shownTexts()).toEqual(['Brass', 'Today, 12:00 pm', 'Rope', 'Today, 1:00 pm'])

  calendar = 500
  setStatus('offline')
  expect(screen.getByText('Information not available at the moment.')).toBeVisible()
  setStatus('online')
  expect(shownTexts()).toEqual(['Brass', 'Today, 12:00 pm', 'Rope', 'Today, 1:00 pm'])
  expect(screen.queryByText('Information not available at the moment.')).toBeNull()
})
