import type { AppConfig } from '@core/state/store/app'
import { config } from '@testing/config'
import { localServer } from '@testing/localServer'
import { logged } from '@testing/logged'
import { startApp } from '@testing/startApp'
import { fetchLib } from './gateway'

const server = localServer(({ url }) => Number(url.split('?')[0]?.slice(1)))

/** An operation written by hand: it knows its object, and takes the headers that it is given. */
const service = {
  name: 'venue',
  async ask({ status }: { status: number }, override: () => Promise<{ headers: Record<string, string> }>) {
    const response = await fetch(`${server.origin}/${status}?cart=secret`, await override())
    if (!response.ok) throw Object.assign(new Error('refused'), { response })
    return status === 200 && this.name
  },
}
const ask = async (status: number, more?: Partial<AppConfig>) => {
  const { store } = await startApp({ baseUrl: server.origin, ...more })
  return fetchLib(store.getState(), store.dispatch, service, service.ask, { status })
}

test('an operation runs on its object and with the headers of the platform', async () => {
  expect(await ask(200)).toBe('venue')
  const headers = { appid: 'ZANO', 'app-user-id': '', 'x-customer-id': 'zano', 'accept-language': 'en' }
  expect(server.asked).toMatchObject([{ headers }])
})

test('an empty answer is a failure', () => expect(ask(204)).rejects.toThrow('no data returned'))

test('any failure but a 401 reaches the caller at once, and the log without its query', async () => {
  await expect(ask(500)).rejects.toMatchObject({ message: 'refused', response: { status: 500 } })
  expect(logged('warn')).toEqual([`[api] request failed {"status":500,"url":"${server.origin}/500","message":"refused"}`])
})

test('a 401 that no refresh can cure is what the caller gets', async () => {
  await expect(ask(401)).rejects.toMatchObject({ response: { status: 401 } })
  expect(server.asked).toHaveLength(1)
})

test('while no session can be had, nothing else is asked', async () => {
  const auth = { ...config.auth!, discoveryUrl: `${server.origin}/500?` }
  await expect(ask(200, { auth })).rejects.toThrow('There is no session yet')
  expect(server.asked).toHaveLength(1)
  expect(logged('error')).toHaveLength(1)
})
