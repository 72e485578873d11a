import { navigationRef } from '@core/ui/navigation/navigationRef'
import type { TabStacks } from '@core/ui/navigation/routes'
import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { currentScreens } from '@testing/currentScreens'
import { customer } from '@testing/customer'
import { logged } from '@testing/logged'
import { startFullApp } from '@testing/startFullApp'
import { waitUntil } from '@testing/waitUntil'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Text } from 'react-native'

let fault: string | undefined

/** Replaces the store screen of all brands. Fails to render while `fault` is set. */
function StoreScreen() {
  if (fault) throw new Error(fault)
  return <Text>Open</Text>
}

const brands: typeof customer.brands = {
  ...customer.brands,
  resolveBrand(id) {
    const brand = customer.brands.resolveBrand(id)
    return { ...brand, components: { ...brand.components, StoreScreen } }
  },
}

async function open(tab: keyof TabStacks) {
  act(() => navigationRef.navigate('MainTabs', { screen: tab } as never))
  await clock.pass(10)
}

async function press(name: string) {
  fireEvent.press(await waitUntil(`there is "${name}"`, () => screen.queryByRole('button', { name })))
  await clock.pass(10)
}

const reportedErrors = () => phone.reports.flatMap((report) => ('error' in report ? [`${report.name}: ${report.error.message}`] : []))
const findError = () => screen.queryByText('Data Unavailable')

test('shows an error if a screen fails to render, and renders the screen again when the guest retries or returns', async () => {
  const { openVenue } = await startFullApp({ brands })
  await openVenue('ZANO_CR')
  phone.reports.length = 0

  fault = 'no product'
  await open('Store')
  await waitUntil('the error is shown', findError)
  await press('Try Again')
  expect(findError()).toBeTruthy()
  expect(reportedErrors()).toEqual(['screen_failed: no product'])
  expect(phone.reports).toContainEqual({ attributes: { place: 'StoreScreen' } })

  // the tabs still work
  await press('Info Tab Button')
  expect(currentScreens()).toBe('MainTabs / Info / InfoScreen')
  fault = undefined
  await open('Store')
  expect(screen.getByText('Open')).toBeOnTheScreen()
  // React logs the errors that it has caught
  logged('error')
})

test('the error has a back button if the screen itself would have rendered one', async () => {
  const { openVenue } = await startFullApp()
  await openVenue('ZANO_CR')
  const invalidParams = { event: null } as never
  act(() => navigationRef.navigate('MainTabs', { screen: 'Home', params: { screen: 'EventDetailScreen', params: invalidParams } }))
  await waitUntil('the error is shown', findError)
  await press('Back')
  expect(currentScreens()).toBe('MainTabs / Home / HomeScreen')
  logged('error')
})
