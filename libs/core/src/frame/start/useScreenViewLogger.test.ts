import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { renderHook } from '@testing-library/react-native'
import { useScreenViewLogger } from './useScreenViewLogger'

test('reports each change of the screen once, including the first screen', async () => {
  let shown: string | undefined
  const navigation = { getCurrentRoute: () => (shown ? { name: shown } : undefined) }
  const { result } = renderHook(() => useScreenViewLogger(navigation))
  const { onNavReady, onStateChange } = result.current
  shown = 'Home'
  onNavReady()
  for (shown of ['Home', 'Map', undefined, 'Map', 'Home']) onStateChange()

  await clock.pass(0)
  const view = (name: string) => ({
    event: 'screen_view',
    values: { screen_name: name, screen_class: name, title: '', id: '', unique_device_id: expect.any(String) },
  })
  expect(phone.reports).toEqual([view('Home'), view('Map'), view('Home')])
})
