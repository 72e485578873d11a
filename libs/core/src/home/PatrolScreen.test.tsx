import { phone } from '@device/phone'
import { venues } from '@testing/config'
import { startApp } from '@testing/startApp'
import { waitUntil } from '@testing/waitUntil'
import { fireEvent, screen } from '@testing-library/react-native'
import { HomeScreen } from './HomeScreen'
import { PatrolScreen } from './PatrolScreen'

const mountain = { venueId: 'HILL', brandId: 'hill', name: 'Hill', patrolActive: true }
const position = { latitude: -12.3456, longitude: 98.7 }

async function openScreen(patrolConfig = { patrolNumber: '', patrolTitle: '' }, venue = 'HILL') {
  const { renderScreen } = await startApp({ venues: [...venues, mountain], venue })
  await renderScreen(<PatrolScreen overrides={{ patrolConfig }} />)
}

test('a ski venue opens the patrol screen, which shows the coordinates of the guest', async () => {
  phone.permissions.location = 'granted'
  phone.moveTo(position)
  const { renderScreen } = await startApp({ venues: [...venues, mountain], venue: 'HILL' })
  await renderScreen(<HomeScreen />, { PatrolScreen })
  fireEvent.press(screen.getByRole('button', { name: 'Ski patrol' }))
  await waitUntil('the coordinates are shown', () => screen.queryByText('Lat: -12.34560'))
  expect(screen.getByText('Lon: 98.70000')).toBeTruthy()
})

test('a venue without a ski patrol shows neither its button nor its screen', async () => {
  const { renderScreen } = await startApp({ venues: [...venues, mountain], venue: 'ZANO_CR' })
  await renderScreen(<HomeScreen />)
  expect(screen.queryByRole('button', { name: 'Ski patrol' })).toBeNull()
  screen.unmount()
  await openScreen(undefined, 'ZANO_CR')
  expect(screen.queryByTestId('patrol-header')).toBeNull()
})

test('a guest who has denied the location permission can grant it in the settings', async () => {
  phone.permissions.location = 'refused'
  phone.moveTo(position)
  await openScreen()
  fireEvent.press(await waitUntil('the button is shown', () => screen.queryByText('Enable Location')))
  phone.permissions.location = 'granted'
  phone.setAppState('background')
  phone.setAppState('active')
  await waitUntil('the coordinates are shown', () => screen.queryByText('Lat: -12.34560'))
})

test.each([
  [{ patrolNumber: '555 0100' }, 'Call 555 0100'],
  [{ patrolNumber: '555 0100', callLabel: 'Help!' }, 'Help!'],
])('with %j, a press on "%s" calls the patrol', async (config, label) => {
  await openScreen({ patrolTitle: '', ...config })
  fireEvent.press(screen.getByText(label))
  await waitUntil('the call has started', () => phone.opened.length)
  expect(phone.opened).toEqual([{ url: 'tel:555 0100', how: 'outside' }])
  expect(phone.alerts).toEqual([])
})

test.each([
  [{ patrolNumber: '' }, 'Call Patrol', 'No patrol number is configured.'],
  [{ patrolNumber: '', callLabel: 'Help!' }, 'Help!', 'No patrol number is configured.'],
  [{ patrolNumber: '112' }, 'Call 112', 'Your device does not support calling this number: 112'],
])('with %j, a press on "%s" shows the alert "%s"', async (config, label, message) => {
  phone.cannotOpen('tel:112')
  await openScreen({ patrolTitle: '', ...config })
  fireEvent.press(screen.getByText(label))
  await waitUntil('an alert is shown', () => phone.alerts.length)
  expect(phone.alerts).toMatchObject([{ message }])
  expect(phone.opened).toEqual([])
})
