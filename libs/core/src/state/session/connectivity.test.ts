import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { localServer } from '@testing/localServer'
import { resolveConnectivityStatus } from './connectivity'

const server = localServer(({ url }) => (url === '/silent/health' ? new Promise(() => {}) : 503))

test('any reply of the platform means online, an error too', async () => {
  expect(await resolveConnectivityStatus(server.origin)).toBe('online')
  expect(server.asked).toMatchObject([{ method: 'HEAD', url: '/health' }])
})

test.each([false, null])('without a network (connected: %s) nothing is asked', async (connected) => {
  phone.network = { connected, reachable: null, type: 'unknown' }
  expect(await resolveConnectivityStatus(server.origin)).toBe('offline')
  expect(server.asked).toEqual([])
})

test('a platform that cannot be reached, or says nothing for three seconds, means degraded', async () => {
  expect(await resolveConnectivityStatus('http://127.0.0.1:1')).toBe('degraded')

  clock.stop()
  const settled = jest.fn()
  const status = resolveConnectivityStatus(`${server.origin}/silent`).finally(settled)
  await clock.pass(2999)
  expect(settled).not.toHaveBeenCalled()
  await clock.pass(1)
  expect(await status).toBe('degraded')
})
