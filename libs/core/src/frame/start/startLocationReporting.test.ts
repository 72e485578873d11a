import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { localServer } from '@testing/localServer'
import { startApp } from '@testing/startApp'
import { waitUntil } from '@testing/waitUntil'
import { renderHook } from '@testing-library/react-native'
import { useRefreshAuthOnAppState } from './useRefreshAuthOnAppState'

const server = localServer(() => 204)
const reports = () => server.requests.filter(({ url }) => url === '/rest/user/device')

/** Advances the clock and expects a total number of reports, with no more pending. */
async function pass(minutes: number, total: number) {
  await clock.pass(minutes * 60_000)
  await waitUntil(`${total} reports have arrived`, () => reports().length >= total)
  for (let turn = 0; turn < 50; turn += 1) await clock.pass(0)
  expect(reports()).toHaveLength(total)
}

test('reports the location when the app comes to the foreground, and every 15 minutes while it stays there', async () => {
  const { wrapper } = await startApp({ baseUrl: server.origin })
  phone.moveTo({ latitude: 39.2, longitude: -103.9, accuracy: null })
  const root = renderHook(useRefreshAuthOnAppState, { wrapper })
  await pass(15, 0)

  phone.permissions.location = 'granted'
  await pass(14, 0)
  await pass(1, 1)
  phone.setAppState('background')
  await pass(60, 1)
  phone.setAppState('active')
  await pass(14, 2)
  phone.setAppState('inactive')
  await pass(1, 2)
  phone.setAppState('active')
  await pass(31, 5)
  root.unmount()
  await pass(60, 5)
  expect(reports()[0]?.body).toMatchObject({
    appId: 'ZANO',
    appUserId: '',
    pushDeviceToken: '',
    userId: '',
    location: { lat: 39.2, lon: -103.9, horizontalAccuracy: 0 },
  })
})
