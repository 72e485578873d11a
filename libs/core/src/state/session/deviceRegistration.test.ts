import { setTimeout as pause } from 'node:timers/promises'
import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { localServer } from '@testing/localServer'
import { seedPersistedSlice } from '@testing/seedPersistedSlice'
import { startApp } from '@testing/startApp'
import { waitUntil } from '@testing/waitUntil'
import { pushDeviceTokensAsync, trackPushNotificationStateAsync } from './deviceRegistration'

let reply: number | Promise<number> = 204
const server = localServer(() => reply)

async function start() {
  seedPersistedSlice('experience', { pushToken: 'address-of-the-phone' })
  const { store } = await startApp({ baseUrl: server.origin })
  return store
}

test.each([
  ['granted', 'address-of-the-phone'],
  ['refused', null],
] as const)('with notifications %s, registers the push token %s', async (permission, pushDeviceToken) => {
  phone.permissions.notifications = permission
  const store = await start()
  await store.dispatch(pushDeviceTokensAsync()).unwrap()
  const { appUserId } = store.getState().app
  expect(appUserId).toBeTruthy()
  const registration = { appId: 'ZANO', platform: 'ANDROID', appUserId, pushDeviceToken, userId: null, app: 'ZANO', id: expect.any(String) }
  expect(server.requests.map(({ url, body }) => [url, body])).toEqual([['/rest/user/device', registration]])
})

test('retries a registration until it succeeds', async () => {
  const store = await start()
  reply = 500
  await store.dispatch(pushDeviceTokensAsync())
  expect(server.requests).toHaveLength(1)
  reply = 204
  await clock.pass(30_000)
  await waitUntil('the retry has arrived', () => server.requests.length === 2)
  await clock.pass(300_000)
  expect(server.requests).toHaveLength(2)
})

test('a successful registration does not cancel the retry of a later one', async () => {
  const store = await start()
  let sendReply = () => {}
  reply = new Promise((resolve) => {
    sendReply = () => resolve(204)
  })
  const registrations = [store.dispatch(pushDeviceTokensAsync())]
  await waitUntil('the first registration has arrived', () => server.requests.length)
  reply = 500
  registrations.push(store.dispatch(pushDeviceTokensAsync()))
  // if the second did not wait for the first, it would fail now, and the first would then cancel its retry
  await pause(50)
  sendReply()
  await Promise.all(registrations)
  reply = 204
  await clock.pass(30_000)
  await waitUntil('the second registration has been retried', () => server.requests.length === 3)
})

test('reports to the platform whether the guest allows notifications', async () => {
  const store = await start()
  for (const isAllowed of [true, false]) await store.dispatch(trackPushNotificationStateAsync(isAllowed)).unwrap()
  expect(server.requests).toMatchObject([{ body: { notificationState: 'Enabled' } }, { body: { notificationState: 'Disabled' } }])
  const [{ url, body } = {}] = server.requests
  expect(url).toBe('/reports/device-config?customerName=zano')
  // this installation has no `appUserId` yet
  expect(body).toEqual({
    id: expect.any(String),
    notificationState: 'Enabled',
    version: '1.2.3',
    appId: 'ZANO',
    userId: null,
    eventType: 'notificationState',
    timestamp: expect.stringMatching(/^\d{4}-.*\.\d{3}Z$/),
    platform: 'ANDROID',
  })
})
