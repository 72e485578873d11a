import { phone } from '@device/phone'
import { startApp } from '@testing/startApp'
import { until } from '@testing/until'
import { renderHook } from '@testing-library/react-native'
import { useCardPicture } from './useCardPicture'

test('the picture that a card brings along stands until the configured one has come', async () => {
  const configured = 'http://host/logo.png'
  phone.serve(configured, { bytes: new Uint8Array(1) })
  const { wrapper } = await startApp({})
  const { result, rerender } = renderHook(useCardPicture, { wrapper, initialProps: 'picture:7' })
  rerender(configured)
  expect(result.current).toBe('picture:7')
  await until('the configured one is there', () => result.current !== 'picture:7')
  expect(result.current).toMatch(/\.png$/)
})
