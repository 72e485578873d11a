import { clearSelectedVenue, selectVenueId } from '@core/state/content/venueSelection'
import { invalidateToken } from '@core/state/session/authActions'
import { BG_AUTH_STORAGE_KEY } from '@core/state/session/backgroundAuth'
import { authLogoutAsync } from '@core/state/session/signOut'
import { selectAppUserId } from '@core/state/store/app'
import { phone } from '@device/phone'
import { config, venues } from '@testing/config'
import { startTestPlatform } from '@testing/testPlatform'
import { act, renderHook } from '@testing-library/react-native'
import { createElement, type PropsWithChildren } from 'react'
import { Provider } from 'react-redux'
import { createAppStore } from './createAppStore'
import { useAuthBootstrap } from './useAuthBootstrap'
import { useAvailableVenuesBootstrap } from './useAvailableVenuesBootstrap'
import { useRefreshAuthOnAppState } from './useRefreshAuthOnAppState'

let platform: Awaited<ReturnType<typeof startTestPlatform>>
beforeAll(async () => {
  platform = await startTestPlatform()
})
afterAll(async () => {
  await platform.stop()
  // only now: a reply that was still on its way would set a real one
  jest.useRealTimers()
})

beforeEach(() => {
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] })
  for (const level of ['log', 'info', 'warn'] as const) jest.spyOn(console, level).mockImplementation(() => {})
})

const until = (holds: () => unknown) =>
  act(async () => {
    while (!holds()) await new Promise(setImmediate)
  })

const only = venues.slice(0, 1)

test('the root keeps a session at hand: at start, after signing out, and when the guest comes back', async () => {
  const { store } = createAppStore({ ...config, ...platform.settings })
  const wrapper = ({ children }: PropsWithChildren) => createElement(Provider, { store, children })
  const root = renderHook(
    () => {
      useAuthBootstrap()
      useAvailableVenuesBootstrap(only)
      useRefreshAuthOnAppState()
    },
    { wrapper },
  )
  const auth = () => store.getState().auth
  await until(() => auth().state === 'authenticated' && selectAppUserId(store.getState()) && phone.secrets.has(BG_AUTH_STORAGE_KEY))

  const { userId } = auth()
  await act(() => store.dispatch(authLogoutAsync()))
  await until(() => auth().state === 'authenticated')
  expect(auth().userId).not.toBe(userId)

  phone.turn('background')
  await act(async () => store.dispatch(invalidateToken()))
  phone.turn('active')
  await until(() => auth().token?.accessToken !== 'INVALID')

  // an app with one venue is always inside it
  await act(async () => store.dispatch(clearSelectedVenue()))
  expect(selectVenueId(store.getState())).toBe('ZANO_CR')
  root.unmount()
})
