import type { AppConfig } from '@core/state/store/app'
import { config } from '@testing/config'
import { localServer } from '@testing/localServer'
import { logged } from '@testing/logged'
import { startApp } from '@testing/startApp'
import { fetchLib } from './gateway'

const server = localServer(({ url }) => Number(url.split('?')[0]?.slice(1)))

/** Works like the typed clients: the operation uses `this`, and sends the headers that it receives. */
const service = {
  name: 'venue',
  async load({ status }: { status: number }, override: () => Promise<{ headers: Record<string, string> }>) {
    const response = await fetch(`${server.origin}/${status}?cart=secret`, await override())
    if (!response.ok) throw Object.assign(new Error('refused'), { response })
    return status === 200 && this.name
  },
}
const requestStatus = async (status: number, extraConfig?: Partial<AppConfig>) => {
  const { store } = await startApp({ baseUrl: server.origin, ...extraConfig })
  return fetchLib(store.getState(), store.dispatch, service, service.load, { status })
}

test('calls the operation on its client, with the headers of the platform', async () => {
  expect(await requestStatus(200)).toBe('venue')
  const headers = { appid: 'ZANO', 'app-user-id': '', 'x-customer-id': 'zano', 'accept-language': 'en' }
  expect(server.requests).toMatchObject([{ headers }])
})

test('rejects an empty result', () => expect(requestStatus(204)).rejects.toThrow('no data returned'))

test('rejects immediately after an error other than 401, and logs the URL without its query', async () => {
  await expect(requestStatus(500)).rejects.toMatchObject({ message: 'refused', response: { status: 500 } })
  expect(logged('warn')).toEqual([`[api] request failed {"status":500,"url":"${server.origin}/500","message":"refused"}`])
})

test('rejects with the 401 if the session cannot be refreshed', async () => {
  await expect(requestStatus(401)).rejects.toMatchObject({ response: { status: 401 } })
  expect(server.requests).toHaveLength(1)
})

test('sends no request if no session can be created', async () => {
  // the app appends a path to this URL; after "?", the server ignores it
  const auth = { ...config.auth!, discoveryUrl: `${server.origin}/500?` }
  await expect(requestStatus(200, { auth })).rejects.toThrow('No session could be created')
  // the request for the endpoints of the identity service
  expect(server.requests).toHaveLength(1)
  expect(logged('error')).toHaveLength(1)
})
