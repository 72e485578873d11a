import { setConnectivityStatus } from '@core/state/session/connectivity'
import { phone } from '@device/phone'
import { startApp } from '@testing/startApp'
import { renderHook } from '@testing-library/react-native'
import { useAccountSignIn } from './useAccountSignIn'

test('shows only the offline alert if there is no network', async () => {
  const { store, wrapper } = await startApp()
  store.dispatch(setConnectivityStatus('offline'))
  const { result } = renderHook(useAccountSignIn, { wrapper })
  expect(await result.current()).toBe(false)
  expect(phone.alerts.map(({ title }) => title)).toEqual(['No Internet Connection'])
})
