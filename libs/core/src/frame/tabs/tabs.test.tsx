import { selectAvailableVenues, setSelectedVenue } from '@core/state/content/venueSelection'
import { openInTabs } from '@core/ui/navigation/openInTabs'
import { clock } from '@testing/clock'
import { currentScreens } from '@testing/currentScreens'
import { startFullApp } from '@testing/startFullApp'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { resolveFloatingPlusIconColor, withOpacity } from './floatingBarColours'

const press = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }))
  await clock.pass(10)
  return currentScreens()
}

async function startApp({ floating = true } = {}) {
  const { store, openVenue } = await startFullApp()
  const payload = {
    appConfigData: { floating_tab_bar: floating },
    venueLevelConfigs: [{ venueId: 'ZANO_CR', show_plan_mode: true, show_multi_select: false }],
  }
  act(() => {
    store.dispatch({ type: 'dynamicConfig/fetchParameters/fulfilled', payload })
    store.dispatch({ type: 'connectivity/recheck/fulfilled', payload: 'online' })
  })
  await openVenue('ZANO_CR')
  return { store, openVenue }
}

test('a press on a tab opens it, and a press on Home leaves the venue if the home screen is open', async () => {
  await startApp()
  expect(await press('Profile Tab Button')).toBe('MainTabs / Profile / ProfileScreen')
  expect(await press('Info Tab Button')).toBe('MainTabs / Info / InfoScreen')
  expect(await press('Home Tab Button')).toBe('MainTabs / Home / HomeScreen')
  expect(await press('Home Tab Button')).toBe('BrandStack / BrandVenueSelector')
})

test('opens new tabs when the selected venue changes', async () => {
  const { store } = await startApp()
  await press('Profile Tab Button')
  const other = selectAvailableVenues(store.getState()).find(({ venueId }) => venueId === 'ZANO_MV')!
  act(() => void store.dispatch(setSelectedVenue(other)))
  await clock.pass(10)
  expect(currentScreens()).toBe('MainTabs / Home / HomeScreen')
})

test.each([
  ['floating', true],
  ['legacy', false],
])('the %s bar shows the Map tab only in a venue', async (_, floating) => {
  const { openVenue } = await startApp({ floating })
  const mapButton = () => screen.queryByRole('button', { name: /^Map / })
  expect(mapButton()).toBeOnTheScreen()
  await openVenue()
  act(() => openInTabs('Info'))
  await clock.pass(10)
  expect(currentScreens()).toBe('BrandStack > MainTabs / Info / InfoScreen')
  expect(mapButton()).toBeNull()
})

test('the plus menu shows only screens that the venue offers, and closes after a choice', async () => {
  await startApp()
  await press('Floating menu')
  expect(screen.queryByRole('button', { name: 'Events' })).toBeNull()
  expect(await press('My Plan')).toBe('MainTabs / Plan / PlanScreen')
  expect(screen.getByRole('button', { name: 'Floating menu' })).toBeCollapsed()
})

test('the legacy bar opens the overflow menu', async () => {
  await startApp({ floating: false })
  await press('More')
  expect(await press('My Plan')).toBe('MainTabs / Plan / PlanScreen')
  expect(screen.getByRole('button', { name: 'More' })).toBeCollapsed()
})

test.each([
  ['#abc', '#AABBCCEB'],
  [' #16387f ', '#16387FEB'],
  ['#16387F80', '#16387F80'],
  ['rgba(0, 0, 0, 0.5)', 'rgba(0, 0, 0, 0.5)'],
])('adds an opacity to the colour %s if its format allows', (colour, expected) => {
  expect(withOpacity(colour, 'EB')).toBe(expected)
})

test.each([
  [{ isPlusMenuOpen: true }, 'icon'],
  [{ isPlusMenuOpen: false }, '#FFC202'],
  [{ isPlusMenuOpen: false, plusButtonColor: ' #052c77' }, 'icon'],
  [{ isPlusMenuOpen: false, plusIconColorCollapsed: 'own' }, 'own'],
])('with %j, the plus icon has the colour %s', (colours, colour) => {
  expect(resolveFloatingPlusIconColor({ navColor: '#052C77', plusButtonColor: '#FFC202', plusIconColor: 'icon', ...colours })).toBe(colour)
})
