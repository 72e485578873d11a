import { startup } from '@core/state/store/app'
import { readText } from '@device/files'
import { phone } from '@device/phone'
import { NavigationContext } from '@react-navigation/native'
import { clock } from '@testing/clock'
import { startApp } from '@testing/startApp'
import { renderHook } from '@testing-library/react-native'
import type { ImageSourcePropType } from 'react-native'
import { BlobDownloadAsync } from './blob'
import { useBlobImageFile } from './useBlob'

const settle = () => clock.pass(100)

/** Starts the app with an image on its first screen. */
async function start(url?: string, ...fallback: [boolean | ImageSourcePropType, ImageSourcePropType?]) {
  const { store, wrapper } = await startApp({ features: [] })
  const hook = renderHook((url?: string) => useBlobImageFile(url, ...fallback), {
    initialProps: url,
    wrapper,
  })
  store.dispatch(startup())
  return hook
}

const serve = (url: string) => phone.serve(url, { bytes: new TextEncoder().encode(url) })
const textOf = (source: ImageSourcePropType | undefined) => readText((source as { uri: string }).uri)
const fallbackImage = { uri: 'fallback' }

test('shows a downloaded image offline, also after an app update has moved the files', async () => {
  serve('http://host/a.png')
  const { result, unmount } = await start('http://host/a.png', fallbackImage)
  expect(result.current).toBe(fallbackImage)
  await settle()
  expect(await textOf(result.current)).toBe('http://host/a.png')
  unmount()

  phone.network = 'offline'
  phone.moveFolders()
  const later = await start('http://host/a.png', fallbackImage)
  await settle()
  expect(await textOf(later.result.current)).toBe('http://host/a.png')
})

test('shows the previous image until the next one has loaded or failed', async () => {
  for (const name of ['a', 'b']) serve(`http://host/${name}.png`)
  const { result, rerender } = await start('http://host/a.png', false, fallbackImage)
  await settle()
  rerender('http://host/b.png')
  expect(await textOf(result.current)).toBe('http://host/a.png')
  await settle()
  expect(await textOf(result.current)).toBe('http://host/b.png')
  rerender('http://host/missing.png')
  await settle()
  expect(result.current).toBe(fallbackImage)
})

test.each<[string, [boolean | ImageSourcePropType, ImageSourcePropType], ImageSourcePropType | undefined]>([
  ['no fallback', [true, fallbackImage], undefined],
  ['the first fallback', [fallbackImage, { uri: 'other' }], fallbackImage],
  ['the second fallback', [false, fallbackImage], fallbackImage],
])('returns %s without an image URL', async (_, fallback, shown) => {
  const { result } = await start(undefined, ...fallback)
  await settle()
  expect(result.current).toBe(shown)
})

test.each([
  ['focused screen first', true, 0],
  ['preloaded screen in the normal order', false, 3],
])('downloads the image of a %s', async (_, isFocused, position) => {
  const { store, wrapper: App } = await startApp({ features: [] })
  const fetched = jest.spyOn(phone.served, 'get')
  for (const name of ['a', 'b', 'c']) store.dispatch(BlobDownloadAsync({ url: `http://host/${name}.png` }))
  renderHook(() => useBlobImageFile('http://host/shown.png'), {
    wrapper: ({ children }) => (
      <App>
        <NavigationContext value={{ isFocused: () => isFocused } as never}>{children}</NavigationContext>
      </App>
    ),
  })
  await settle()
  expect(fetched.mock.calls.flat().indexOf('http://host/shown.png')).toBe(position)
})
