import { setTimeout as pause } from 'node:timers/promises'
import { fetchAllMessagesAsync } from '@core/messages/experience'
import { selectVenueId } from '@core/state/content/venueSelection'
import { selectCanLoadInitialContent } from '@core/state/session/auth'
import { clearAll as clearSession } from '@core/state/session/authActions'
import { APPLINK_BASE_URL } from '@core/ui/navigation/applinkUrl'
import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { currentScreens } from '@testing/currentScreens'
import { localPlatform } from '@testing/localPlatform'
import { logged } from '@testing/logged'
import { startFullApp } from '@testing/startFullApp'
import { waitUntil } from '@testing/waitUntil'
import { act, screen } from '@testing-library/react-native'

const platform = localPlatform()

async function startApp() {
  const app = await startFullApp(platform.config)
  await waitUntil('there is a session', () => selectCanLoadInitialContent(app.store.getState()))
  return app
}

test('follows the link that started the app only once in each window, as soon as its screen can be shown', async () => {
  const map = `${APPLINK_BASE_URL}/venue/ZANO_MV/map`
  phone.link(map)
  const { store, openVenue } = await startApp()
  await waitUntil('the map is open', () => currentScreens() === 'MainTabs / Map / MapScreen')
  expect(selectVenueId(store.getState())).toBe('ZANO_MV')

  await openVenue('ZANO_CR')
  act(() => phone.link(map))
  await clock.pass(10)
  expect(currentScreens()).toBe('MainTabs / Home / HomeScreen')
  act(() => phone.link(`${APPLINK_BASE_URL}/venue/ZANO_CR/info`))
  await clock.pass(10)
  expect(currentScreens()).toBe('MainTabs / Info / InfoScreen')

  // on Android, the guest may close the window and open the same link again: the script is still running
  screen.unmount()
  phone.startLink = map
  await startApp()
  await waitUntil('the map is open again', () => currentScreens() === 'MainTabs / Map / MapScreen')
})

test('opens a linked event after loading the events of its venue', async () => {
  const { openVenue } = await startApp()
  await openVenue('ZANO_CR')
  act(() => phone.link(`${APPLINK_BASE_URL}/venue/ZANO_MV/events/details?eventId=mv-sails`))
  await waitUntil('the event is open', () => currentScreens().startsWith('MainTabs / Home / HomeScreen > EventDetailScreen'))
})

test('opens a message in its venue once and marks it as read, if its notification started the app', async () => {
  phone.tray.push({ id: 'old', data: {} })
  phone.tapPush({ data: { i: 'mv-balloon' } })
  const { store, openVenue } = await startApp()
  await waitUntil('the message is open', () => currentScreens().includes('FullScreenMessage'))
  expect(currentScreens()).toBe('MainTabs / Home / HomeScreen > MessagingScreen / FullScreenMessage {"messageId":"mv-balloon"}')
  expect(selectVenueId(store.getState())).toBe('ZANO_MV')
  await waitUntil('the notifications are cleared', () => phone.tray.length === 0)
  expect(store.getState().experience.isReadMap['mv-balloon']).toBe(true)
  const reports = () => platform.requests.filter((request) => request.includes('mv-balloon%3AVIEWED'))
  await waitUntil('the platform is notified', () => reports().length)
  expect(reports()).toHaveLength(1)

  await openVenue('ZANO_CR')
  phone.setAppState('background')
  phone.setAppState('active')
  await clock.pass(200)
  expect(currentScreens()).toBe('MainTabs / Home / HomeScreen')
})

test('a message that belongs to no venue opens at the brand level', async () => {
  const { store, openVenue } = await startApp()
  await openVenue('ZANO_CR')
  act(() => phone.tapPush({ data: { messageId: 'all-welcome' } }))
  await waitUntil('the message is open', () => currentScreens().includes('FullScreenMessage'))
  expect(currentScreens()).toBe('BrandStack / BrandVenueSelector > MessagingScreen / FullScreenMessage {"messageId":"all-welcome"}')
  expect(selectVenueId(store.getState())).toBeUndefined()
})

test('opens the latest message of a campaign if an older push notification is tapped', async () => {
  phone.tapPush({ data: { i: 'mv-balloon-first' } })
  await startApp()
  await waitUntil('the message is open', () => currentScreens().includes('FullScreenMessage {"messageId":"mv-balloon"}'))
})

test.each([
  ['opens if it loads', 30, true],
  ['does not open if it loads', 90, false],
])('a tapped message that fails to load %s %i seconds later', async (_, seconds, opens) => {
  const { store, openVenue } = await startApp()
  await openVenue('ZANO_CR')
  // removes the messages that the app has already loaded
  store.dispatch({ type: fetchAllMessagesAsync.fulfilled.type, payload: [] })
  await platform.setReplies('/rest', '500')
  const requestCount = () => platform.requests.filter((request) => request.includes('/rest/message/all')).length
  const before = requestCount()
  act(() => phone.tapPush({ data: { i: 'cr-wheel' } }))
  await waitUntil('the messages are requested', () => requestCount() > before)
  clock.set(Date.now() + 1000 * seconds)
  await platform.setReplies('/rest', 'normal')
  await act(() => store.dispatch(fetchAllMessagesAsync()))
  await clock.pass(200)
  expect(currentScreens().includes('FullScreenMessage')).toBe(opens)
})

const hour = 3_600_000
const map = `${APPLINK_BASE_URL}/venue/ZANO_MV/map`

test('opens a tapped message and a link from persisted data if the platform fails at start', async () => {
  const before = await startApp()
  await before.store.dispatch(fetchAllMessagesAsync())
  await before.persistor.flush()
  screen.unmount()
  // by then the access token has expired, and the app cannot get a new one
  clock.set(Date.now() + hour)
  await platform.setReplies('/', '500')

  phone.tapPush({ data: { i: 'mv-balloon' } })
  const { store } = await startFullApp(platform.config)
  await waitUntil('the message is open', () => currentScreens().includes('FullScreenMessage {"messageId":"mv-balloon"}'))
  act(() => phone.link(map))
  await waitUntil('the map is open', () => currentScreens() === 'MainTabs / Map / MapScreen')
  expect(selectCanLoadInitialContent(store.getState())).toBe(false)
})

test('opens a persisted message if the session has ended and the platform fails', async () => {
  const { store } = await startApp()
  await store.dispatch(fetchAllMessagesAsync())
  await platform.setReplies('/', '500')
  act(() => void store.dispatch(clearSession()))
  act(() => phone.tapPush({ data: { i: 'mv-balloon' } }))
  await waitUntil('the message is open', () => currentScreens().includes('FullScreenMessage {"messageId":"mv-balloon"}'))
  await waitUntil('the request for a new session has failed', () => logged('error').some((line) => line.includes('discovery')))
})

test('keeps a link until the platform works again if it fails at the first start', async () => {
  await platform.setReplies('/', '500')
  // the app of the previous test may have received a session meanwhile
  phone.reset()
  phone.link(`${APPLINK_BASE_URL}/venue/ZANO_CR/map`)
  await startFullApp(platform.config)
  await waitUntil('the request for a session has failed', () => logged('error').some((line) => line.includes('discovery')))
  await clock.pass(1000)
  expect(currentScreens()).toBe('BrandStack / BrandVenueSelector')
  await platform.setReplies('/', 'normal')
  for (let second = 0; second < 60 && !currentScreens().startsWith('MainTabs'); second += 1) {
    await clock.pass(1000)
    await act(() => pause(20))
  }
  expect(currentScreens()).toBe('MainTabs / Map / MapScreen')
  expect(logged('error').join()).not.toContain('link')
})

test('follows the same QR code each time it is scanned', async () => {
  const qrCodeUrl = `${APPLINK_BASE_URL}/venue/ZANO_MV/info`
  phone.link(qrCodeUrl)
  const { openVenue } = await startApp()
  for (let scan = 0; scan < 3; scan += 1) {
    await waitUntil('its screen is open', () => currentScreens() === 'MainTabs / Info / InfoScreen')
    await openVenue('ZANO_CR')
    clock.set(Date.now() + 60_000)
    act(() => phone.link(qrCodeUrl))
  }
})
