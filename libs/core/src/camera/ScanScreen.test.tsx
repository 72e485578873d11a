import { APPLINK_BASE_URL } from '@core/ui/navigation/applinkUrl'
import { LinkHandlerContext } from '@core/ui/navigation/useHandleDeepLink'
import { phone } from '@device/phone'
import { startApp } from '@testing/startApp'
import { act, screen, userEvent } from '@testing-library/react-native'
import { isAllowedWebUrl, SCAN_ALLOWED_WEB_HOSTS } from './isAllowedWebUrl'
import { ScanScreen } from './ScanScreen'

SCAN_ALLOWED_WEB_HOSTS.push('tickets.example')

const guest = userEvent.setup()
const blockedLine = "This code isn't recognized and was not opened."

async function openScanner(permission: typeof phone.permissions.camera = 'granted') {
  phone.permissions.camera = permission
  const followed: string[] = []
  async function follow(link: string) {
    followed.push(link)
    navigation.navigate('MapScreen')
  }
  const { renderScreen } = await startApp()
  const navigation = await renderScreen(
    <LinkHandlerContext value={follow}>
      <ScanScreen />
    </LinkHandlerContext>,
    { MapScreen: () => null },
  )
  return { followed, navigation }
}

const scan = (text: string) => act(async () => phone.showCode(text))
const webview = (url: string) => `${APPLINK_BASE_URL}/venue/ZANO_CR/webview?url=${encodeURIComponent(url)}`

test.each([
  ['https://tickets.example/day', true],
  ['HTTP://Tickets.Example:8080/day', true],
  ['https://shop.tickets.example', true],
  ['https://mytickets.example', false],
  ['https://tickets.example@evil.example', false],
  ['ftp://tickets.example/day', false],
  ['tickets.example', false],
])('the scanner may open %s: %s', (text, isAllowed) => {
  expect(isAllowedWebUrl(text)).toBe(isAllowed)
})

test.each([
  ['opens an allowed page', 'https://tickets.example/day', { opened: 1, followed: 0 }],
  ['follows an app link', `${APPLINK_BASE_URL}/venue/ZANO_CR/map`, { opened: 0, followed: 1 }],
  ['follows an app link to an allowed page', webview('https://tickets.example/day'), { opened: 0, followed: 1 }],
  ['does not follow an app link to a foreign page', webview('https://evil.example/'), { opened: 0, followed: 0 }],
  ['does not open the number of a ticket', '4006381333931', { opened: 0, followed: 0 }],
])('%s, and shows the text of the code', async (_, text, expected) => {
  const { followed, navigation } = await openScanner()
  await scan(text)
  expect({ opened: phone.opened.length, followed: followed.length }).toEqual(expected)

  if (followed.length) await act(async () => navigation.goBack())
  expect(screen.getByText(text)).toBeOnTheScreen()
  expect(screen.queryAllByText(blockedLine)).toHaveLength(expected.opened + expected.followed ? 0 : 1)
})

test('reads one code at a time, and the next after "Scan again"', async () => {
  await openScanner()
  await scan('')
  expect(screen.getByText('Searching…')).toBeOnTheScreen()
  await scan('first')
  await scan('https://tickets.example/second')
  expect(screen.getByText('first')).toBeOnTheScreen()
  expect(phone.opened).toEqual([])

  await guest.press(screen.getByText('Scan again'))
  await scan('https://tickets.example/second')
  expect(screen.queryByText(blockedLine)).toBeNull()
  expect(phone.opened).toHaveLength(1)
  expect(phone.cameraStarts).toBe(1)
})

test('stops the camera while another screen is in front', async () => {
  const { navigation } = await openScanner()
  const camera = () => screen.queryByTestId('camera', { includeHiddenElements: true })
  expect(camera()).not.toBeNull()
  await act(async () => navigation.navigate('MapScreen'))
  expect(camera()).toBeNull()
})

test('asks for the permission on a press, and detects that it was granted in the settings', async () => {
  phone.answers.camera = 'refused'
  await openScanner('askable')
  await guest.press(screen.getByText('Allow Camera'))
  await guest.press(screen.getByText('Open Settings'))
  expect(phone.opened).toHaveLength(1)

  phone.setAppState('background')
  phone.permissions.camera = 'granted'
  await act(async () => phone.setAppState('active'))
  expect(screen.getByText('Searching…')).toBeOnTheScreen()
})

test('shows a message if the camera does not start', async () => {
  phone.failCamera()
  await openScanner()
  expect(screen.getByText('Camera unavailable')).toBeOnTheScreen()
})
