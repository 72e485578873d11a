import { setTimeout as pause } from 'node:timers/promises'
import { getData } from '@core/state/session/fetchJson'
import { orqApiHeaders, requestWithAuthRetry } from '@core/state/session/gateway'
import { useConnectivityDriver } from '@core/state/session/useConnectivityDriver'
import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { localPlatform } from '@testing/localPlatform'
import { logged } from '@testing/logged'
import { startApp } from '@testing/startApp'
import { waitUntil } from '@testing/waitUntil'
import { act, renderHook } from '@testing-library/react-native'
import { useAuthBootstrap } from './useAuthBootstrap'

const platform = localPlatform()

/** Creates the persisted state of a signed-in guest who last used the app an hour ago, so their access token has expired. */
async function persistSignedInGuest() {
  const before = await startApp({ platform })
  await before.signIn('mara@example.org')
  await before.persistor.flush()
  clock.set(Date.now() + 3_600_000)
  platform.requests.length = 0
}

/** Advances the clock in steps, and gives requests to the local platform real time in between. */
async function pass(seconds: number) {
  for (let second = 0; second < seconds; second += 5) {
    await clock.pass(5000)
    await act(() => pause(50))
  }
}

function removeDiscoveryDocument() {
  const entry = JSON.parse(phone.secrets.get('persist:auth')!)
  phone.secrets.set('persist:auth', JSON.stringify({ ...entry, discoveryDocument: 'null' }))
}

test.each([
  ['discovery', '/.well-known', 'GET /.well-known/openid-configuration'],
  ['refresh', '/oauth/token', 'POST /oauth/token refresh_token'],
  ['profile', '/v2/accounts', 'GET /v2/accounts/me'],
  ['venue', '/api', 'GET /api/v1/public/venues/ZANO_CR'],
])('keeps the guest signed in if the %s request hangs for 60 seconds, and recovers automatically', async (_, path, request) => {
  await persistSignedInGuest()
  removeDiscoveryDocument()
  await platform.setReplies(path, 'silence')
  const { store, wrapper } = await startApp(platform.config)
  const root = renderHook(
    () => {
      useConnectivityDriver()
      useAuthBootstrap()
    },
    { wrapper },
  )
  const loadVenue = () =>
    requestWithAuthRetry({
      ...store,
      requestLabel: 'venue',
      runRequest: (state) => getData<{ id: string }>(`${platform.config.baseUrl}/api/v1/public/venues/ZANO_CR`, orqApiHeaders(state)),
    })
  const requests = Promise.allSettled(Array.from({ length: 6 }, loadVenue))

  await waitUntil('the request is sent', () => platform.requests.includes(request))
  await pass(60)
  expect(store.getState().auth).toMatchObject({ mode: 'credentialed', token: expect.anything() })
  await requests

  await platform.setReplies('/', 'normal')
  await pass(90)
  await waitUntil('the account is loaded', () => store.getState().user.userName === 'Mara')
  expect(store.getState().auth).toMatchObject({ mode: 'credentialed', state: 'authenticated' })
  expect(await loadVenue()).toMatchObject({ id: 'ZANO_CR' })
  logged('error')
  root.unmount()
})
