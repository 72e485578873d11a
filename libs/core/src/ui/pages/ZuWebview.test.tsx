import { runInNewContext } from 'node:vm'
import { ZuCoreComponentsProvider } from '@core/brand/components'
import { phone } from '@device/phone'
import { act, render, screen, userEvent } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { onlyOnOrigin, positionScript, safeAreaInsetsScript } from './pageScripts'
import { ZuWebview } from './ZuWebview'

const shop = 'https://shop.example/'
const close = 'halvo://actions/close'

const view = (props: ComponentProps<typeof ZuWebview>) => (
  <ZuCoreComponentsProvider>
    <ZuWebview {...props} />
  </ZuCoreComponentsProvider>
)

const load = () => act(() => phone.page.load())

test.each([
  ['https://shop.example', 'https://shop.example/?utm_source=ORQ_VKL_mobileApp&utm_medium=Webview'],
  ['http://shop.example/?utm_source=us', 'http://shop.example/?utm_source=us&utm_medium=Webview'],
])('adds the missing UTM parameters to %s', (source, url) => {
  render(view({ source }))
  expect(phone.page.url).toBe(url)
  expect(screen.queryByText("This page didn't load")).toBeNull()
})

test.each(['https://', 'httpx://shop.example', 'javascript:alert(1)', ''])('shows an error for the invalid URL "%s"', (source) => {
  render(view({ source }))
  expect(phone.page.url).toBeNull()
  expect(screen.getByText("This page didn't load")).toBeOnTheScreen()
})

const bank = 'https://bank.example/'

test.each<[string, { url: string; isLoading?: boolean }, { opens: boolean; opensInFrame: boolean }]>([
  ['opens links to other sites', { url: bank }, { opens: true, opensInFrame: true }],
  [
    'passes all redirects to `onExternalUrl`, but opens them with `maintainFrame`',
    { url: bank, isLoading: true },
    { opens: false, opensInFrame: true },
  ],
  ['opens empty pages, also while loading', { url: 'about:blank', isLoading: true }, { opens: true, opensInFrame: true }],
  [
    'passes links with an app scheme to `onExternalUrl`, but blocks them with `maintainFrame`',
    { url: 'halvo://map' },
    { opens: false, opensInFrame: false },
  ],
  ['calls `onEscapeUrl` instead of opening the escape URL', { url: close }, { opens: false, opensInFrame: false }],
])('%s', (_, { url, isLoading = false }, { opens, opensInFrame }) => {
  const [onExternalUrl, onEscapeUrl] = [jest.fn(), jest.fn()]
  for (const maintainFrame of [true, false]) {
    const { unmount } = render(view({ source: shop, maintainFrame, onExternalUrl, onEscapeUrl }))
    load()
    act(() => expect(phone.page.goTo(url, isLoading)).toBe(maintainFrame ? opensInFrame : opens))
    unmount()
  }
  expect(onExternalUrl.mock.calls.flat()).toEqual(opens || url === close ? [] : [url])
  expect(onEscapeUrl).toHaveBeenCalledTimes(url === close ? 2 : 0)
})

test('with `maintainFrame`, contact links such as "tel:" open outside, and other app schemes are blocked', () => {
  render(view({ source: shop, maintainFrame: true }))
  act(() => {
    for (const url of ['tel:112', 'intent://pay']) expect(phone.page.goTo(url)).toBe(false)
  })
  expect(phone.opened).toEqual([{ url: 'tel:112', how: 'outside' }])
})

test('retries a failed page at the last URL', async () => {
  render(view({ source: shop, maintainFrame: true }))
  load()
  act(() => {
    phone.page.goTo(`${shop}cart`)
    phone.page.fail()
  })
  await userEvent.press(screen.getByRole('button', { name: 'TryAgain' }))
  expect(phone.page.url).toBe(`${shop}cart`)
  expect(screen.getByRole('progressbar')).toBeOnTheScreen()
  load()
  expect(screen.queryByRole('button')).not.toBeOnTheScreen()
  expect(screen.queryByRole('progressbar')).not.toBeOnTheScreen()
})

test('reloads a failed page when the network is back', () => {
  render(view({ source: shop }))
  act(() => {
    phone.network = 'offline'
    phone.page.fail()
  })
  expect(screen.getByText("This page didn't load")).toBeOnTheScreen()
  act(() => {
    phone.network = 'online'
  })
  expect(screen.queryByText("This page didn't load")).toBeNull()
  expect(screen.getByRole('progressbar')).toBeOnTheScreen()
})

test('with `maintainFrame`, the first and later pages get position, insets and script after loading, and again when they change', () => {
  const safeAreaInsets = { top: 47, right: 0, bottom: 34, left: 0 }
  const [here, there] = [
    { latitude: 1, longitude: 2 },
    { latitude: 3, longitude: 4 },
  ]
  const props = { source: shop, maintainFrame: true, enableGeoLocationPassthrough: true, safeAreaInsets, injectedJavaScript: 'go();true;' }
  // without the long scripts that prepare the page for position and insets
  const passedScripts = () => phone.page.scripts.filter((script) => script.length < 200)
  render(view({ ...props, position: here }))
  expect(passedScripts()).toEqual([])
  load()
  const scriptFor = (position: typeof here) => onlyOnOrigin('https://shop.example', positionScript(position))
  const calls = [scriptFor(here), safeAreaInsetsScript(safeAreaInsets), 'go();true;']
  expect(passedScripts()).toEqual(calls)
  screen.update(view({ ...props, position: there, safeAreaInsets: { ...safeAreaInsets } }))
  expect(passedScripts()).toEqual([...calls, scriptFor(there)])

  act(() => void phone.page.goTo(`${shop}map`))
  load()
  expect(passedScripts()).toEqual([scriptFor(there), ...calls.slice(1)])
})

test.each([
  ['https://map.example', 'https://map.example', 3],
  ['https://map.example', 'https://elsewhere.example', undefined],
  // the local server on the phone
  ['http://127.0.0.1:4000', 'http://127.0.0.1:4000', 3],
])('a map from %s that navigates to %s: the new page gets the latitude %s', (site, next, latitude) => {
  const map = (latitude: number) => view({ source: `${site}/`, enableGeoLocationPassthrough: true, position: { latitude, longitude: 2 } })
  render(map(1))
  load()
  act(() => expect(phone.page.goTo(`${next}/rides`)).toBe(true))
  load()
  screen.update(map(3))

  const page = { location: { origin: next }, window: {}, navigator: {} as Navigator, setTimeout: (run: () => void) => run() }
  runInNewContext(phone.page.scripts.join('\n'), page)
  const onLatitude = jest.fn()
  page.navigator.geolocation?.getCurrentPosition(({ coords }) => onLatitude(coords.latitude))
  expect(onLatitude.mock.calls.flat()[0]).toBe(latitude)
})
