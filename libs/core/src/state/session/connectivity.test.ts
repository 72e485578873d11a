import { phone } from '@device/phone'
import { startTestServer } from '@testing/testServer'
import { resolveConnectivityStatus } from './connectivity'

const asked: string[] = []
let server: Awaited<ReturnType<typeof startTestServer>>

beforeAll(async () => {
  server = await startTestServer((request, response) => {
    asked.push(`${request.method} ${request.url}`)
    if (request.url === '/silent/health') return
    response.writeHead(503).end()
  })
})
afterAll(() => server.stop())
beforeEach(() => asked.splice(0))

test('any reply of the platform means online, an error too', async () => {
  expect(await resolveConnectivityStatus(server.origin)).toBe('online')
  expect(asked).toEqual(['HEAD /health'])
})

test.each([false, null])('without a network (connected: %s) nothing is asked', async (connected) => {
  phone.network = { connected, reachable: null, type: 'unknown' }
  expect(await resolveConnectivityStatus(server.origin)).toBe('offline')
  expect(asked).toEqual([])
})

test('a platform that cannot be reached, or says nothing for three seconds, means degraded', async () => {
  expect(await resolveConnectivityStatus('http://127.0.0.1:1')).toBe('degraded')

  jest.useFakeTimers()
  const settled = jest.fn()
  const status = resolveConnectivityStatus(`${server.origin}/silent`).finally(settled)
  await jest.advanceTimersByTimeAsync(2999)
  expect(settled).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(1)
  expect(await status).toBe('degraded')
  jest.useRealTimers()
})
