import { followLink } from '@core/frame/navigation/followLink'
import { fetchEventsAsync } from '@core/points/event'
import { selectVenueId } from '@core/state/content/venueSelection'
import { APPLINK_BASE_URL } from '@core/ui/navigation/applinkUrl'
import { navigationRef } from '@core/ui/navigation/navigationRef'
import { openInTabs } from '@core/ui/navigation/openInTabs'
import type { RootRoutes } from '@core/ui/navigation/routes'
import { clock } from '@testing/clock'
import { currentScreens } from '@testing/currentScreens'
import { startFullApp } from '@testing/startFullApp'
import { waitUntil } from '@testing/waitUntil'
import { act, fireEvent, screen } from '@testing-library/react-native'

test('screens have a back button at the brand level, where there are no tabs', async () => {
  const { openVenue } = await startFullApp()
  async function openScreen(venueId: string | undefined, open: () => void) {
    await openVenue(venueId)
    act(open)
    await clock.pass(10)
    return `${currentScreens()}${screen.queryByRole('button', { name: /^(Back|Close)$/ }) ? ' < Back' : ''}`
  }
  const inVenue = (place: RootRoutes['MainTabs']) => openScreen('ZANO_CR', () => navigationRef.navigate('MainTabs', place))
  const atBrandLevel = (place: RootRoutes['BrandStack']) => openScreen(undefined, () => navigationRef.navigate('BrandStack', place))

  const venueSelection = 'BrandStack / BrandVenueSelector'
  expect(await inVenue({ screen: 'Home', params: { screen: 'EventListScreen' } })).toBe('MainTabs / Home / HomeScreen > EventListScreen')
  expect(await atBrandLevel({ screen: 'EventListScreen' })).toBe(`${venueSelection} > EventListScreen < Back`)
  expect(await inVenue({ screen: 'Profile' })).toBe('MainTabs / Profile / ProfileScreen')
  expect(await atBrandLevel({ screen: 'ProfileStack' })).toBe(`${venueSelection} > ProfileStack / ProfileScreen < Back`)
})

test('a web page has a working back button even if there is no previous tab to return to', async () => {
  const { store, openVenue } = await startFullApp()
  await openVenue('ZANO_CR')
  act(() => openInTabs('Info'))
  act(() => openInTabs('Home'))
  act(() => navigationRef.goBack())
  await act(() => followLink(store, 'https://example.com/first-aid', undefined, { externalUrlMode: 'infoWebview', title: 'First aid' }))
  await clock.pass(10)
  fireEvent.press(screen.getByRole('button', { name: 'Back' }))
  expect(currentScreens()).toBe('MainTabs / Info / InfoScreen')
})

test('going back from the brand-level events returns to the previous venue and tab', async () => {
  const { store, openVenue } = await startFullApp()
  await openVenue('ZANO_CR')
  act(() => navigationRef.navigate('MainTabs', { screen: 'Tipboard' }))
  await act(() => followLink(store, `${APPLINK_BASE_URL}/brand/events/events_home`))
  const events = [{ id: 'parade', title: 'Parade' }]
  // at the brand level, content is stored under this id
  act(() => void store.dispatch(fetchEventsAsync.fulfilled({ venueId: 'ZANO_ZAL', eventsSchedules: { events } }, '')))
  const list = 'BrandStack / BrandVenueSelector > EventListScreen'

  async function press(name: string) {
    const button = await waitUntil(`there is "${name}"`, () => screen.queryAllByRole('button', { name })[0])
    fireEvent.press(button)
    await clock.pass(10)
    return currentScreens()
  }
  expect(await press('Parade')).toMatch('BrandStack > MainTabs / Home / EventDetailScreen')
  expect(await press('Back')).toBe(list)
  expect(await press('Back')).toBe('MainTabs / Tipboard / TipboardScreen')
  expect(selectVenueId(store.getState())).toBe('ZANO_CR')
})
