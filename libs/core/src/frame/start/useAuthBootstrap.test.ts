import { clearSelectedVenue, selectVenueId } from '@core/state/content/venueSelection'
import { invalidateToken } from '@core/state/session/authActions'
import { BG_AUTH_STORAGE_KEY } from '@core/state/session/backgroundAuth'
import { setHasOnboarded } from '@core/state/session/permissions'
import { authOidcExchangeCodeAsync } from '@core/state/session/signIn'
import { authLogoutAsync } from '@core/state/session/signOut'
import { useOIDCAuth } from '@core/state/session/useOIDCAuth'
import { contentBootstrap, selectAppUserId } from '@core/state/store/app'
import { phone } from '@device/phone'
import { localPlatform } from '@testing/localPlatform'
import { startApp } from '@testing/startApp'
import { waitUntil } from '@testing/waitUntil'
import { act, renderHook } from '@testing-library/react-native'
import { useAuthBootstrap } from './useAuthBootstrap'
import { useAvailableVenuesBootstrap } from './useAvailableVenuesBootstrap'
import { useRefreshAuthOnAppState } from './useRefreshAuthOnAppState'

const platform = localPlatform()
const venues = [{ venueId: 'ZANO_CR', brandId: 'cindora', name: 'Cindora' }]

test('gets a valid session at start, after a sign-out, and when the guest returns with an invalid token', async () => {
  const { store, wrapper } = await startApp(platform.config)
  const root = renderHook(
    () => {
      useAuthBootstrap()
      useAvailableVenuesBootstrap(venues)
      useRefreshAuthOnAppState()
    },
    { wrapper },
  )
  const auth = () => store.getState().auth
  await waitUntil(
    'the session is in the store and in the storage of background tasks',
    () => auth().state === 'authenticated' && selectAppUserId(store.getState()) && phone.secrets.has(BG_AUTH_STORAGE_KEY),
  )

  const { userId } = auth()
  await act(() => store.dispatch(authLogoutAsync()))
  await waitUntil('there is a new session', () => auth().state === 'authenticated')
  expect(auth().userId).not.toBe(userId)

  phone.setAppState('background')
  await act(async () => store.dispatch(invalidateToken()))
  phone.setAppState('active')
  await waitUntil('the token is new', () => auth().token?.accessToken !== 'INVALID')

  // an app with one venue is always inside it
  await act(async () => store.dispatch(clearSelectedVenue()))
  expect(selectVenueId(store.getState())).toBe('ZANO_CR')
  root.unmount()
})

test('loads the content of the account after a sign-in, and no other content while the sign-in page is open', async () => {
  const { store, actions, wrapper } = await startApp({ platform })
  store.dispatch(setHasOnboarded(true))
  phone.idle()
  const { result } = renderHook(
    () => {
      useRefreshAuthOnAppState()
      return useOIDCAuth()
    },
    { wrapper },
  )
  // the geofences are registered after each refresh of the session
  const waitForSessionRefresh = () =>
    waitUntil('the geofences are registered', () => actions.includes('venue/refreshAllGeofences/fulfilled'))
  await waitForSessionRefresh()
  const signedIn = result.current.prompt()
  const page = await waitUntil('the sign-in page is open', () => phone.signInPage)

  actions.length = 0
  phone.setAppState('background')
  phone.setAppState('active')
  await waitForSessionRefresh()
  phone.idle()
  phone.signIn({ type: 'success', code: await platform.signIn(page, 'mara@example.org') })
  await act(() => signedIn)
  phone.idle()
  await waitUntil('the content is requested', () => actions.includes(contentBootstrap.type))
  const steps: string[] = [authOidcExchangeCodeAsync.fulfilled.type, contentBootstrap.type]
  expect(actions.filter((type) => steps.includes(type))).toEqual(steps)
})
