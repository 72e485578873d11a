import { phone } from '@device/phone'
import { startApp } from '@testing/startApp'
import { waitUntil } from '@testing/waitUntil'
import { renderHook } from '@testing-library/react-native'
import { useCardImage } from './useCardImage'

test.each([
  ['its URL arrives later', 'picture:7'],
  ['its URL is known from an earlier start', undefined],
])('shows the built-in image until the configured one is downloaded: %s', async (_, initialUrl) => {
  const configured = 'http://host/logo.png'
  phone.serve(configured, { bytes: new Uint8Array(1) })
  const { wrapper } = await startApp({})
  const logo = (url: string) => useCardImage(url, 'picture:7')
  const { result, rerender } = renderHook(logo, { wrapper, initialProps: initialUrl ?? configured })
  expect(result.current).toBe('picture:7')
  rerender(configured)
  expect(result.current).toBe('picture:7')
  await waitUntil('the configured image is downloaded', () => result.current !== 'picture:7')
  expect(result.current).toMatch(/\.png$/)
})
