/// <reference types="node" />
import { gunzipSync } from 'node:zlib'
import { slices } from '@core/frame/start/slices'
import { invalidateToken } from '@core/state/session/authActions'
import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { localPlatform } from '@testing/localPlatform'
import { localServer } from '@testing/localServer'
import { seedPersistedSlice } from '@testing/seedPersistedSlice'
import { startApp } from '@testing/startApp'
import { waitUntil } from '@testing/waitUntil'
import {
  resetDebugUploadStatus,
  selectDebugUploadCaseId,
  selectDebugUploadError,
  selectDebugUploadStatus,
  uploadDebugBundleAsync,
} from './debugUpload'

const platform = localPlatform()
type Part = [name: string, value: string | File]
const received: { authorization?: string; parts: Part[] }[] = []
let failure: number | Promise<never> | null = null

const support = localServer(async ({ headers, bytes }) => {
  const { authorization, 'content-type': type = '' } = headers
  const form = await new Response(new Uint8Array(bytes), { headers: { 'Content-Type': type } }).formData()
  received.push({ authorization, parts: [...(form as unknown as Iterable<Part>)] })
  return authorization === 'Bearer INVALID' ? 401 : (failure ?? { caseId: 'CASE-1042' })
})

beforeEach(() => {
  received.length = 0
  failure = null
})

const start = (slices?: string[]) =>
  startApp({
    platform,
    identityPassword: 'a-password-of-the-build',
    debugUpload: { endpoint: support.origin, slices, gitCommitHash: 'f85184d', appEnv: 'test' },
  })

/** Unzips an uploaded bundle. */
const unpack = async (upload?: { parts: Part[] }) => String(gunzipSync(await (upload!.parts[0]![1] as File).arrayBuffer()))

test('sends every slice without tokens, secrets or passwords', async () => {
  const before = await start()
  await before.signIn('mara@example.org')
  await before.persistor.flush()
  const { accessToken, refreshToken } = before.store.getState().auth.token!
  const cartUrl = 'https://shop.example/checkout?cart_id=cart-7f2&cart_key=key-of-the-cart&session_id=session-of-the-shop'
  seedPersistedSlice('storeCart', {
    cartsByScope: { 'ZANO_ZAL:100': { id: 'cart-7f2', details: { cartKey: 'key-of-the-cart', page: cartUrl } } },
  })
  seedPersistedSlice('tandri', {
    venueDataMap: { ZANO_CR: { root: { links: { shop: `https://queue.example/#/shop?authToken=${accessToken}` } } } },
  })
  seedPersistedSlice('experience', {
    pushToken: 'address-of-the-phone',
    entities: { m: { id: 'm', body: `${refreshToken}`, appNav: `https://a.example/?next=${encodeURIComponent(cartUrl)}` } },
  })

  const { store } = await start(Object.keys(slices))
  await store.dispatch(uploadDebugBundleAsync()).unwrap()
  const text = await unpack(received[0])
  for (const secret of [...platform.secrets, 'a-password-of-the-build', 'key-of-the-cart', 'session-of-the-shop'])
    expect(text).not.toContain(secret)

  const { state } = JSON.parse(text)
  expect(Object.keys(state)).toEqual(Object.keys(slices))
  expect(state.auth).toMatchObject({ mode: 'credentialed', hasAccessToken: true, hasRefreshToken: true, tokenExpiry: expect.any(Number) })
  expect(state.app).toMatchObject({ auth: { clientId: 'zano_guest_app' }, baseUrl: platform.config.baseUrl })
  expect(state.experience.pushToken).toBe('address-of-the-phone')
  expect(text).toContain('cart-7f2')
})

test('refreshes a rejected token, and returns the case number', async () => {
  const { store } = await start(['connectivity', 'unknown slice'])
  store.dispatch(invalidateToken())
  await store.dispatch(uploadDebugBundleAsync())
  expect(received.map(({ authorization }) => authorization)).toEqual([
    'Bearer INVALID',
    `Bearer ${store.getState().auth.token?.accessToken}`,
  ])
  expect(selectDebugUploadStatus(store.getState())).toBe('succeeded')
  expect(selectDebugUploadCaseId(store.getState())).toBe('CASE-1042')

  expect(JSON.parse(await unpack(received[1])).state).toMatchObject({ connectivity: { status: 'unknown' } })
  const [file, ...fields] = received[1]?.parts ?? []
  expect(file?.[1]).toMatchObject({ name: expect.stringMatching(/^debug-bundle-\d+\.json\.gz$/), type: 'application/gzip' })
  expect(fields).toEqual([
    ['gitCommitHash', 'f85184d'],
    ['appEnv', 'test'],
    ['appId', 'ZANO'],
    ['customerId', 'zano'],
    ['timestamp', expect.stringMatching(/^\d{4}-.*Z$/)],
    ['model', 'Test phone'],
    ['systemName', 'iOS'],
    ['systemVersion', '18.0'],
    ['appVersion', '1.2.3'],
    ['buildNumber', '45'],
  ])
  expect([...phone.disk.keys()]).toEqual([])
})

test('shows an error until the guest tries again', async () => {
  const { store } = await start()
  failure = 500
  await store.dispatch(uploadDebugBundleAsync())
  expect(selectDebugUploadStatus(store.getState())).toBe('failed')
  expect(selectDebugUploadError(store.getState())).toBe('Debug bundle upload failed with status 500: ')
  expect([...phone.disk.keys()]).toEqual([])
  store.dispatch(resetDebugUploadStatus())
  expect(selectDebugUploadStatus(store.getState())).toBe('idle')

  failure = new Promise(() => {})
  const sending = store.dispatch(uploadDebugBundleAsync())
  await waitUntil('the second upload has been sent', () => received.length === 2)
  await clock.pass(120_000)
  await sending
  expect(selectDebugUploadError(store.getState())).toBe('No response within 120000 ms')

  const { store: other } = await startApp({ platform })
  await other.dispatch(uploadDebugBundleAsync())
  expect(selectDebugUploadError(other.getState())).toBe('Debug upload endpoint is not configured for this app')
})
