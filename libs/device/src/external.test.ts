import { Platform } from 'react-native'
import { canOpen, openBrowser, openExternal } from './external'

const mockOpened: string[] = []
const mockBrowser = { open: (_url: string, _options: object) => Promise.resolve({ type: 'opened' }) as Promise<unknown> }

jest.mock('expo-linking', () => ({
  canOpenURL: (url: string) => (url.startsWith('tel:') ? Promise.reject(new Error('Not listed')) : Promise.resolve(true)),
  openURL: async (url: string) => {
    if (url.startsWith('tel:')) throw new Error('No app')
    mockOpened.push(url)
  },
}))
jest.mock('expo-web-browser', () => ({
  dismissBrowser: () => Promise.reject(new Error('None is open')),
  getCustomTabsSupportingBrowsersAsync: async () => ({ preferredBrowserPackage: 'org.example.browser', browserPackages: [] }),
  openBrowserAsync: (url: string, options: object) => mockBrowser.open(url, options),
}))

afterEach(() => jest.restoreAllMocks())

test.each([
  ['geo:48.5,-3.25?q=48.5,-3.25(Your%20Vehicle)', 'maps://?ll=48.5,-3.25&q=Your%20Vehicle'],
  ['geo:48.5,-3.25?q=48.5,-3.25()', 'maps://?ll=48.5,-3.25&q=48.5,-3.25'],
  ['geo:0,0?q=1%20Main%20St', 'maps://?q=1%20Main%20St'],
  ['geo:48.5,-3.25', 'maps://?ll=48.5,-3.25&q=48.5,-3.25'],
  ['mailto:ada@example.org', 'mailto:ada@example.org'],
])('opens %s on iOS as %s', async (url, opened) => {
  expect(await openExternal(url)).toBe(true)
  expect(mockOpened.pop()).toBe(opened)
})

test('returns false, and does not reject, if no app can open the URL', async () => {
  expect(await canOpen('tel:112')).toBe(false)
  expect(await openExternal('tel:112')).toBe(false)
})

test.each([
  ['ios', true, 'stays open', () => new Promise(() => {})],
  ['ios', false, 'rejects the URL', () => Promise.reject(new Error('Not valid'))],
  ['android', true, 'opens', () => Promise.resolve({ type: 'opened' })],
  ['android', false, 'is missing', () => Promise.reject(new Error('No activity'))],
] as const)('on %s, `openBrowser` returns %s if the browser %s', async (system, expected, _case, open) => {
  jest.replaceProperty(Platform, 'OS', system)
  mockBrowser.open = open
  expect(await openBrowser('https://example.org', '#003764')).toBe(expected)
})

test('on Android, opens a page in a browser even if this app handles its URL', async () => {
  jest.replaceProperty(Platform, 'OS', 'android')
  mockBrowser.open = jest.fn(async () => ({ type: 'opened' }))
  await openBrowser('https://zano.example/venue/ZANO_CR/events', '#003764')
  expect(mockBrowser.open).toHaveBeenCalledWith(expect.any(String), expect.objectContaining({ browserPackage: 'org.example.browser' }))
})
