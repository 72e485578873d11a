import { createAppStore } from '@core/frame/start/createAppStore'
import { config } from '@testing/config'
import { startTestServer } from '@testing/testServer'
import { fetchLib } from './gateway'

let server: Awaited<ReturnType<typeof startTestServer>>
const headers: Record<string, unknown>[] = []

beforeAll(async () => {
  server = await startTestServer((request, response) => {
    headers.push(request.headers)
    response.writeHead(Number(request.url?.split('?')[0]?.slice(1))).end()
  })
})
afterAll(() => server.stop())

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] })
  for (const level of ['log', 'info', 'warn'] as const) jest.spyOn(console, level).mockImplementation(() => {})
})
afterEach(() => jest.useRealTimers())

/** An operation written by hand: it knows its object, and takes the headers that it is given. */
const service = {
  name: 'venue',
  async ask({ status }: { status: number }, override: () => Promise<{ headers: Record<string, string> }>) {
    const response = await fetch(`${server.origin}/${status}?cart=secret`, await override())
    if (!response.ok) throw Object.assign(new Error('refused'), { response })
    return status === 200 && this.name
  },
}
const ask = (status: number) => {
  const { store } = createAppStore({ ...config, baseUrl: server.origin })
  return fetchLib(store.getState(), store.dispatch, service, service.ask, { status })
}

test('an operation runs on its object and with the headers of the platform', async () => {
  expect(await ask(200)).toBe('venue')
  expect(headers.pop()).toMatchObject({ appid: 'ZANO', 'app-user-id': '', 'x-customer-id': 'zano', 'accept-language': 'en' })
})

test('an empty answer is a failure', () => expect(ask(204)).rejects.toThrow('no data returned'))

test('any failure but a 401 reaches the caller at once, and the log without its query', async () => {
  await expect(ask(500)).rejects.toMatchObject({ message: 'refused', response: { status: 500 } })
  expect(console.warn).toHaveBeenCalledWith('[api] request failed', { status: 500, url: `${server.origin}/500`, message: 'refused' })
})

test('a 401 that no refresh can cure is what the caller gets', async () => {
  headers.length = 0
  await expect(ask(401)).rejects.toMatchObject({ response: { status: 401 } })
  expect(headers).toHaveLength(1)
})
