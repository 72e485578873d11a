import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { localServer } from '@testing/localServer'
import { startApp } from '@testing/startApp'
import { waitUntil } from '@testing/waitUntil'
import { recheckConnectivityAsync, resolveConnectivityStatus, selectIsOnline } from './connectivity'
import { getData } from './fetchJson'
import { requestWithAuthRetry } from './gateway'

const server = localServer(({ url }) => (url === '/silent/health' ? new Promise(() => {}) : 503))

test('any reply from the platform means "online", including an error', async () => {
  expect(await resolveConnectivityStatus(server.origin)).toBe('online')
  expect(server.requests).toMatchObject([{ method: 'HEAD', url: '/health' }])
})

test.each([false, null])('does not probe the platform without a network (connected: %s)', async (connected) => {
  phone.network = { connected, reachable: null, type: 'unknown' }
  expect(await resolveConnectivityStatus(server.origin)).toBe('offline')
  expect(server.requests).toEqual([])
})

test('an unreachable platform, or one that does not reply for three seconds, means "degraded"', async () => {
  expect(await resolveConnectivityStatus('http://127.0.0.1:1')).toBe('degraded')

  clock.stop()
  const settled = jest.fn()
  const status = resolveConnectivityStatus(`${server.origin}/silent`).finally(settled)
  await clock.pass(2999)
  expect(settled).not.toHaveBeenCalled()
  await clock.pass(1)
  expect(await status).toBe('degraded')
})

test('any other reply sets the status to "online" while a probe is still waiting', async () => {
  const { store } = await startApp({ baseUrl: `${server.origin}/silent` })
  const probing = store.dispatch(recheckConnectivityAsync())
  const runRequest = () => getData(`${server.origin}/venue`)
  await expect(requestWithAuthRetry({ ...store, requestLabel: 'venue', runRequest })).rejects.toMatchObject({ response: { status: 503 } })
  await waitUntil('the status is "online"', () => selectIsOnline(store.getState()))
  await clock.pass(3000)
  await probing
  expect(selectIsOnline(store.getState())).toBe(true)
})
