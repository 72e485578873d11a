import { type AppStore, createAppStore } from '@core/frame/start/createAppStore'
import { recheckConnectivityAsync, setConnectivityStatus } from '@core/state/session/connectivity'
import { idle, startup } from '@core/state/store/app'
import { startAppListening } from '@core/state/store/listeners'
import { fileExists, readText, removeFile } from '@device/files'
import { phone } from '@device/phone'
import type { UnknownAction } from '@reduxjs/toolkit'
import { config } from '@testing/config'
import { startTestServer } from '@testing/testServer'
import { BlobDownloadAsync, BlobVerifyEtagAsync, selectAllBlobs, selectBlobById, updateBlob } from './blob'

let server: Awaited<ReturnType<typeof startTestServer>>
let store: AppStore
const actions: string[] = []
const asked: string[] = []
/** What the source says to a question for the headers alone. */
let source: Record<string, string> = {}

beforeAll(async () => {
  server = await startTestServer(({ method, url }, response) => {
    asked.push(`${method} ${url}`)
    response.writeHead(200, source).end()
  })
})
afterAll(() => server.stop())

beforeEach(async () => {
  jest.useFakeTimers({ doNotFake: ['Date', 'nextTick', 'queueMicrotask', 'setImmediate'] })
  for (const level of ['log', 'info', 'warn'] as const) jest.spyOn(console, level).mockReset()
  source = {}
  store = await start()
  asked.length = 0
})
afterEach(async () => {
  // a write that is cut off would keep the next store from writing
  await jest.advanceTimersByTimeAsync(100)
  jest.useRealTimers()
})

/** A start of the app, up to the moment when its stored state is back. */
async function start() {
  const made = createAppStore({ ...config, features: [], baseUrl: server.origin }, [])
  actions.length = 0
  startAppListening({ predicate: () => true, effect: ({ type }: UnknownAction) => void actions.push(type) })
  await jest.advanceTimersByTimeAsync(100)
  actions.length = 0
  return made.store
}

const done = async (type: string) => {
  const limit = Date.now() + 2000
  while (!actions.includes(type) && Date.now() < limit) await new Promise(setImmediate)
  expect(actions).toContain(type)
}

const address = (name: string) => `${server.origin}/${name}`

function offer(name: string, text: string, headers: Record<string, string> = {}) {
  const url = address(name)
  phone.serve(url, { bytes: new TextEncoder().encode(text), headers })
  return url
}

const blob = (key: string) => selectBlobById(store.getState(), key)
const textOf = (key: string) => readText(blob(key)?.file ?? 'nothing')

test('asked for twice at once, a file is fetched once', async () => {
  const url = offer('hero', 'film', { ETag: '"1"', Expires: 'Wed, 01 Jan 2098 00:00:00 GMT' })
  await Promise.all([store.dispatch(BlobDownloadAsync({ url, fileType: 'mp4' })), store.dispatch(BlobDownloadAsync({ url }))])
  expect(actions).toEqual(['blob/download/pending', 'blob/download/fulfilled'])
  expect(blob(url)).toMatchObject({ status: 'done', type: 'mp4', etag: '1', indicatedCheckDate: Date.UTC(2098, 0, 1) })
  expect(blob(url)?.file).toMatch(/\.mp4$/)
  expect(await textOf(url)).toBe('film')
})

describe('a file that is there', () => {
  type Case = { source?: string; offered?: string; before?: (file: string) => unknown; shown: 'old' | 'new' }
  const cases: [string, Case][] = [
    ['has not changed', { source: '1', shown: 'old' }],
    ['has a new version', { source: '2', shown: 'new' }],
    ['has a new version, as the caller knows', { source: '1', offered: '2', shown: 'new' }],
    ['cannot be asked about', { shown: 'old' }],
    ['was emptied from the cache', { source: '1', before: removeFile, shown: 'new' }],
    ['lies in a folder that an update has moved', { source: '1', before: () => phone.moveFolders(), shown: 'old' }],
  ]
  test.each(cases)('%s', async (_, { source: etag, offered, before, shown }) => {
    const url = offer('picture.png', 'old', { etag: '1' })
    await store.dispatch(BlobDownloadAsync({ url }))
    await before?.(blob(url)!.file!)
    offer('picture.png', 'new', { etag: '2' })
    if (etag) source = { etag }
    else jest.spyOn(globalThis, 'fetch').mockRejectedValueOnce(new TypeError('Network request failed'))
    await store.dispatch(BlobDownloadAsync({ url, etag: offered }))
    expect(await textOf(url)).toBe(shown)
  })

  test('stays when its new version cannot be fetched, and no longer stands in the way of others', async () => {
    const url = offer('picture.png', 'old', { etag: '1', expires: new Date(Date.now() - 5000).toUTCString() })
    await store.dispatch(BlobDownloadAsync({ url }))
    phone.serve(url, { status: 404 })
    source = { etag: '2' }
    await store.dispatch(BlobVerifyEtagAsync())
    expect(await textOf(url)).toBe('old')
    expect(blob(url)).toMatchObject({ status: 'done', etag: '1', indicatedCheckDate: undefined })
  })
})

test('an error page does not become a picture', async () => {
  const url = address('missing.png')
  phone.serve(url, { status: 404, bytes: new TextEncoder().encode('Not found') })
  await store.dispatch(BlobDownloadAsync({ url }))
  expect(blob(url)).toMatchObject({ status: 'error', error: 'The download was answered with 404', _processing: undefined })
  expect(blob(url)?.file).toBeUndefined()
})

test.each([
  [299_000, undefined],
  [300_000, 'done'],
])('a download that never ended is tried again after five minutes (%i ms)', async (ago, status) => {
  const url = offer('picture.png', 'here')
  store.dispatch(updateBlob({ url, status: 'empty', _processing: Date.now() - ago }))
  await store.dispatch(BlobDownloadAsync({ url }))
  expect(blob(url)?.status).toBe(status ?? 'empty')
})

test('under a key of its own a file follows its content, not its address', async () => {
  const [first, second] = [offer('pass?1', 'photo', { etag: '1' }), offer('pass?2', 'photo', { etag: '1' })]
  source = { etag: '1' }
  await store.dispatch(BlobDownloadAsync({ url: first, cacheKey: 'pass' }))
  const { file } = blob('pass')!
  await store.dispatch(BlobDownloadAsync({ url: second, cacheKey: 'pass' }))
  expect(selectAllBlobs(store.getState())).toMatchObject([{ cacheKey: 'pass', url: second, file }])
})

test('the next start finds the files where an update has put them, and forgets the lost ones', async () => {
  const urls = [offer('kept.png', 'kept'), offer('lost.png', 'lost')] as const
  for (const url of urls) await store.dispatch(BlobDownloadAsync({ url }))
  await jest.advanceTimersByTimeAsync(100)
  await removeFile(blob(urls[1])!.file!)
  phone.moveFolders()

  store = await start()
  store.dispatch(startup())
  await done('blob/check/fulfilled')
  expect(await textOf(urls[0])).toBe('kept')
  expect(blob(urls[1])).toMatchObject({ status: 'empty', file: undefined })
})

test('an idle moment asks about the file that is most overdue, and does nothing when none is', async () => {
  const ago = (hours: number) => Date.now() - hours * 3_600_000
  const entries = { 'a.png': ago(1), 'b.png': ago(2), 'c.png': ago(-1), 'd.png': undefined }
  for (const [name, indicatedCheckDate] of Object.entries(entries)) {
    store.dispatch(updateBlob({ url: address(name), status: 'done', indicatedCheckDate, etag: '1' }))
  }
  source = { etag: '1' }
  for (const name of ['b.png', 'a.png']) {
    actions.length = 0
    store.dispatch(idle())
    await done('blob/verify/fulfilled')
    expect(asked.pop()).toBe(`HEAD /${name}`)
  }

  actions.length = 0
  store.dispatch(idle())
  await jest.advanceTimersByTimeAsync(100)
  expect(actions).toEqual(['app/idle'])
})

test('back online, what had failed is fetched again', async () => {
  const url = address('late.png')
  await store.dispatch(BlobDownloadAsync({ url }))
  expect(blob(url)?.status).toBe('error')
  offer('late.png', 'here')

  store.dispatch(setConnectivityStatus('online'))
  await store.dispatch(recheckConnectivityAsync())
  expect(blob(url)?.status).toBe('error')

  store.dispatch(setConnectivityStatus('offline'))
  actions.length = 0
  await store.dispatch(recheckConnectivityAsync())
  await done('blob/download/fulfilled')
  expect(await fileExists(blob(url)!.file!)).toBe(true)
})
