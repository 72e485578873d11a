import { useHomeScreenCardOrder } from '@core/home/useHomeScreenCardOrder'
import { fetchConditionsDataAsync } from '@core/info/conditions'
import { VenueHoursCard } from '@core/info/VenueHoursCard'
import { fetchVenueHoursAsync } from '@core/info/venueHours'
import { formatConditionsData } from '@core/info/weather/formatConditionsData'
import { MountainStatusCard } from '@core/info/weather/MountainStatusCard'
import { WeatherHomeCard } from '@core/info/weather/WeatherHomeCard'
import { CarFinderScreen } from '@core/map/carFinder/CarFinderScreen'
import { CAR_FINDER_STORAGE_KEY } from '@core/map/carFinder/carFinderMarker'
import { fetchAllMessagesAsync } from '@core/messages/experience'
import { HomeScreenMessageList } from '@core/messages/HomeScreenMessageList'
import { MessagingInbox } from '@core/messages/MessagingInbox'
import { MessageType } from '@core/messages/messages'
import { fetchHomeScreenOrderAsync, fetchParametersAsync } from '@core/state/content/dynamicConfig'
import { useWalletLayout } from '@core/wallet/list/useWalletLayout'
import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { venues } from '@testing/config'
import { seedPersistedSlice } from '@testing/seedPersistedSlice'
import { startApp } from '@testing/startApp'
import { act, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { Text } from 'react-native'

const venueId = 'ZANO_CR'
const night = { venueId: 'ZANO_CR_SD', brandId: 'shadrel', name: 'Shadrel', isVirtual: true }

type Store = Awaited<ReturnType<typeof startApp>>['store']

const openFor = (date: string, label: string) => ({ date, hours: [{ label }] })
const message = { id: 'a', venueId, type: MessageType.Home, subject: 'Free refill', images: [{}], expireTimestamp: '2026-07-05T02:00' }
const ticket = { id: 'a', entitlementType: 'Ticket', displayName: 'Day ticket', validity: { dateSpan: { end: '2026-07-04' } } }

const Cards = () => useHomeScreenCardOrder().map(({ key }) => <Text key={key}>{key}</Text>)
const Tickets = () => useWalletLayout().tabs.map(({ key, records }) => <Text key={key}>{`${key}: ${records.length}`}</Text>)

/** The data arrives 58 minutes before the test starts, and counts as old after an hour. */
function showMountain(store: Store) {
  clock.set('2026-07-04T22:57')
  const data = formatConditionsData({ liftsOpen: 12, totalLifts: 14, snowReport: { report: 'Soft', lastUpdate: '2026-07-04T12:00' } })
  store.dispatch(fetchConditionsDataAsync.fulfilled({ venueId, data }, ''))
}

function showMessages(store: Store, ...messages: object[]) {
  store.dispatch({ ...fetchAllMessagesAsync.fulfilled([], ''), payload: messages })
}

const opensAtMidnight = { venueId: night.venueId, start_date: '2026-07-05T00:00:00', end_date: '2026-07-05T06:00:00' }

test.each<[string, { prepare?: (store: Store) => void; element: ReactElement; before: RegExp; after: RegExp }]>([
  [
    'the opening hours change to the new day',
    {
      prepare: (store) => {
        const days = [openFor('2026-07-04', 'Wheel'), openFor('2026-07-05', 'Boats')]
        store.dispatch(fetchVenueHoursAsync.fulfilled({ venueId, data: { days } }, ''))
      },
      element: <VenueHoursCard />,
      before: /Wheel/,
      after: /Boats/,
    },
  ],
  [
    'an old number of open lifts shows its date',
    { prepare: showMountain, element: <MountainStatusCard />, before: /Lifts(?!.*updated)/s, after: /Last updated: 7\/4/ },
  ],
  [
    'weather from yesterday shows its day',
    { prepare: showMountain, element: <WeatherHomeCard />, before: /updated: 10/, after: /updated: Sat/ },
  ],
  [
    'a snow report from yesterday shows its day',
    { prepare: showMountain, element: <WeatherHomeCard showMountainReport />, before: /updated: 12/, after: /updated: Sat\w+ (at )?12/ },
  ],
  ['the parking time changes from "today" to a date', { element: <CarFinderScreen />, before: /^today$/m, after: /^2026\/7\/4$/m }],
  [
    'an event venue that has opened appears',
    {
      prepare: (store) => {
        const cards = [
          { collection: 'marketing_cards', logo: 'a.png', venue_id: { id: night.venueId } },
          { collection: 'login_cards', id: 'own' },
        ]
        store.dispatch(fetchHomeScreenOrderAsync.fulfilled([{ venueId, cards }], ''))
        store.dispatch(fetchParametersAsync.fulfilled({ venueLevelConfigs: [opensAtMidnight] }, ''))
      },
      element: <Cards />,
      before: /^(?!.*ZANO_CR_SD)/s,
      after: /marketing_cards ZANO_CR_SD/,
    },
  ],
  [
    'an expired offer disappears from the home screen',
    {
      prepare: (store) =>
        showMessages(store, { ...message, expireTimestamp: '2026-07-05T00:00' }, { ...message, id: 'b', subject: 'Hello' }),
      element: <HomeScreenMessageList />,
      before: /Free refill/,
      after: /^(?!.*refill).*Hello/s,
    },
  ],
  [
    'the inbox updates the remaining time',
    {
      prepare: (store) => showMessages(store, message),
      element: <MessagingInbox />,
      before: /Expires: 2h [45]m/,
      after: /Expires: (2h 0|1h 5\d)m/,
    },
  ],
  ['a ticket for yesterday moves to the expired ones', { element: <Tickets />, before: /tickets: 1/, after: /expired: 1/ }],
])('after midnight, on a screen that stays open, %s', async (_, { prepare, element, before, after }) => {
  clock.setTimeZone('America/Denver')
  clock.set('2026-07-04T23:55')
  phone.network = 'offline'
  phone.stored.set(CAR_FINDER_STORAGE_KEY, JSON.stringify({ latitude: 48.5, longitude: -3.25, timeSaved: Date.now() }))
  seedPersistedSlice('entitlement', { ids: [ticket.id], entities: { [ticket.id]: ticket } })
  const { store, renderScreen } = await startApp({ venues: [...venues, night], venue: venueId, features: ['EXPERIENCE', 'LOGIN'] })
  act(() => prepare?.(store))
  clock.set('2026-07-04T23:55')
  await renderScreen(element)

  const shownTexts = () => screen.getAllByText(/./, { includeHiddenElements: true }).map(({ props }) => [props.children].flat().join(''))
  await clock.pass(1000)
  expect(shownTexts().join('\n')).toMatch(before)
  await clock.pass(5 * 60_000)
  expect(shownTexts().join('\n')).toMatch(after)
})
