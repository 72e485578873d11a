import { APPLINK_BASE_URL } from '@core/ui/navigation/applinkUrl'
import { fetchVenueDataAsync, type VenueResponse } from '@core/venues/venue'
import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { currentScreens } from '@testing/currentScreens'
import { localServer } from '@testing/localServer'
import { logged } from '@testing/logged'
import { startFullApp } from '@testing/startFullApp'
import { waitUntil } from '@testing/waitUntil'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { fetchInfoDataAsync } from './info'

const venueId = 'ZANO_CR'

let rows: object | number = 500
const server = localServer(({ url }) => (url.startsWith('/api/v2/appmodules/3') ? rows : 404))

// URLs that contain "tel" open outside the app, except for links into the app
const pages = {
  way: 'https://zano.example.org/way',
  call: 'tel:+15550100',
  map: `${APPLINK_BASE_URL}/venue/ZANO_CR/map?from=storytelling`,
  inn: 'https://hotel.example.org/',
}

async function openInfo(reply: object | number) {
  rows = reply
  const app = await startFullApp({ baseUrl: server.origin })
  const details = Object.entries(pages).map(([id, description]) => ({ id, description }))
  app.store.dispatch(fetchVenueDataAsync.fulfilled({ [venueId]: { venueResponse: { details } as VenueResponse } }, '', undefined))
  app.store.dispatch({ type: 'connectivity/recheck/fulfilled', payload: 'online' })
  await app.openVenue(venueId)
  await press(screen.getByRole('button', { name: 'Info Tab Button' }))
  await act(() => app.store.dispatch(fetchInfoDataAsync()))
  return app
}

async function press(element: Parameters<typeof fireEvent.press>[0]) {
  fireEvent.press(element)
  await clock.pass(10)
  return currentScreens()
}

const listed = [
  { id: 'separator', label: 'Before you come' },
  ...Object.keys(pages).map((id) => ({ id, label: `Row ${id}` })),
  { id: 'gone', label: 'Row without a URL' },
  { id: 'info_about', label: 'About the app' },
]

test('each row opens its screen, its web page or, outside the app, its phone number', async () => {
  const { store } = await openInfo(listed)
  const info = 'MainTabs / Info / InfoScreen'
  for (const name of ['Info', 'BEFORE YOU COME']) expect(screen.getByRole('header', { name })).toBeOnTheScreen()
  expect(await press(screen.getByText('Row without a URL'))).toBe(info)

  await press(screen.getByText('Row call'))
  await press(screen.getByText('Row inn'))
  expect(phone.opened.map(({ url }) => url)).toEqual([pages.call, pages.inn])

  act(() => void store.dispatch({ type: 'connectivity/recheck/fulfilled', payload: 'offline' }))
  expect(await press(screen.getByText('Row way'))).toBe(info)
  expect(phone.alerts).toMatchObject([{ title: 'You Are Offline' }])
  expect(await press(screen.getByText('Row map'))).toBe('MainTabs / Map / MapScreen')

  act(() => void store.dispatch({ type: 'connectivity/recheck/fulfilled', payload: 'online' }))
  await press(screen.getByRole('button', { name: 'Info Tab Button' }))
  expect(await press(screen.getByText('Row way'))).toBe(`${info} > ExternalWebviewScreen {"url":"${pages.way}","title":"Row way"}`)
})

test('shows an error only if there are no rows to show', async () => {
  const { store } = await openInfo(500)
  const sorry = /^An Error/
  await waitUntil('the error is shown', () => screen.queryByText(sorry))
  rows = listed
  await act(() => store.dispatch(fetchInfoDataAsync()))
  expect(screen.queryByText(sorry)).toBeNull()
  rows = 500
  await act(() => store.dispatch(fetchInfoDataAsync()))
  expect(screen.getByText('Row way')).toBeOnTheScreen()
  expect(logged('warn').length).toBeGreaterThan(0)
})

test('four taps on the version of the app open the hidden settings', async () => {
  await openInfo(listed)
  expect(await press(screen.getByText('About the app'))).toMatch(/ > AboutTheAppScreen$/)
  const version = screen.getByText('Version 1.2.3 - 45')
  for (let tap = 1; tap < 4; tap += 1) expect(await press(version)).toMatch(/ > AboutTheAppScreen$/)
  expect(await press(version)).toMatch(/ > HiddenSettingsScreen$/)

  // the commit of the build, in the header and in its row
  expect(screen.getAllByText('f8518')).toHaveLength(2)
  await press(screen.getByText('Venue ID - Tap to Copy to Clipboard'))
  expect(phone.clipboard).toBe(venueId)
  await waitUntil('the phone is found outside the venue', () => screen.queryByText('Current Venue Status: Out of Venue'))
})
