/// <reference types="node" />
import { request } from 'node:http'
import { documentFolder, plainPath, writeFile } from '@device/files'
import { phone } from '@device/phone'
import { localServer } from '@testing/localServer'
import { logged } from '@testing/logged'
import { seedPersistedSlice } from '@testing/seedPersistedSlice'
import { startApp } from '@testing/startApp'
import { waitUntil } from '@testing/waitUntil'
import { act, renderHook } from '@testing-library/react-native'
import { useLocalMapProxyServer } from './useLocalMapProxyServer'

const platform = localServer(({ url, headers }) => ({ url, token: headers.authorization }))

const webroot = () => `${plainPath(documentFolder())}MapsWebroot`

/** Starts the server with the data of one venue, and an empty list of points for another. `sendRequest` sends requests like the map page. */
async function startServer() {
  await writeFile(`file://${webroot()}/web-map/index.html`, '<p>map</p>')
  await writeFile(`file://${webroot()}/map_ZANO_CR.pmtiles`, '0123456789')
  await writeFile(`${documentFolder()}secret.txt`, 'secret')
  seedPersistedSlice('map', { webroot: webroot() })
  const seed = {
    venue: { ZANO_CR: { id: 'ZANO_CR', name: 'Cindora' } },
    // the grid is stored compressed: the value 1, three times
    map: { ZANO_CR: { maps: [{ _default: true, mapId: 11 }], defaultMap: { order: 1, mapGrid: [[[1, 3] as [number, number]]] } } },
    poi: { ZANO_CR: [{ id: 'cr-wheel' }], ZANO_MV: [] },
    poiCategories: { ZANO_CR: { content: [{ id: 'RIDES' }] } },
  }
  const { wrapper } = await startApp({ seed: seed as never })
  const hook = renderHook(({ token }: { token: string }) => useLocalMapProxyServer(platform.origin, token), {
    wrapper,
    initialProps: { token: 'first' },
  })
  const server = await waitUntil('the server runs', () => hook.result.current)

  const sendRequest = (path: string, { method = 'GET', ...headers }: Record<string, string> = {}) =>
    new Promise<{ status?: number; body: string }>((resolve, reject) => {
      const all = { 'User-Agent': server.userAgent, ...headers }
      const { port } = new URL(server.origin)
      request({ host: '127.0.0.1', port, path, method, headers: all }, async (reply) =>
        resolve({ status: reply.statusCode, body: String(Buffer.concat(await reply.toArray())) }),
      )
        .on('error', reject)
        .end()
    })
  return { ...hook, server, sendRequest }
}

const page = (content: object[]) =>
  `{"content":${JSON.stringify(content)},"last":true,"totalPages":1,"totalElements":${content.length},"numberOfElements":${content.length},"first":true,"size":2147483647,"number":0}`
const forwarded = (url: string, token = 'first') => JSON.stringify({ url, token: `Bearer ${token}` })
const venues = '/api/v1/public/venues'

test('serves data from the store, files from the folder, and the rest from the platform', async () => {
  const { sendRequest } = await startServer()
  const expectedReplies: [path: string, status: number, body: string, method?: string][] = [
    [`${venues}/ZANO_CR`, 200, '{"id":"ZANO_CR","name":"Cindora"}'],
    [`${venues}/ZANO_CR/`, 404, '{"error":"not_found"}'],
    [`${venues}/ZANO_CR/maps`, 200, '[{"default":true,"mapId":11}]'],
    // the default map, whatever the number
    [`${venues}/ZANO_CR/maps/17`, 200, '{"order":1,"mapGrid":[[1,1,1]]}'],
    [`${venues}/ZANO_CR/maps/3/`, 200, '{"order":1,"mapGrid":[[1,1,1]]}'],
    [`${venues}/ZANO_CR/maps/x3`, 404, '{"error":"not_found"}'],
    [`${venues}/ZANO_CR/maps`, 404, '{"error":"not_found"}', 'POST'],
    [`${venues}/ZANO_MV`, 200, forwarded(`${venues}/ZANO_MV`)],
    [`${venues}/ZANO_MV/maps/3`, 200, forwarded(`${venues}/ZANO_MV/maps/3`)],
    [venues, 404, '{"error":"not_found"}'],
    ['/api/v2/pois?venueId=ZANO_CR&state=ACTIVE', 200, page([{ id: 'cr-wheel' }])],
    ['/api/v2/pois?venueId=ZANO_MV', 200, page([])],
    ['/api/v2/pois?venueId=ZANO_OB', 404, '{"error":"pois_not_found"}'],
    ['/api/v2/pois', 404, '{"error":"pois_not_found"}'],
    ['/api/v2/pois?venueId=constructor', 404, '{"error":"pois_not_found"}'],
    ['/api/v2/poi-categories?venueId=ZANO_CR', 200, '{"content":[{"id":"RIDES"}]}'],
    ['/api/v2/poi-categories?venueId=ZANO_MV', 404, '{"error":"categories_not_found"}'],
    ['/api/v2/events', 200, page([])],
    ['/api/v2/waits?ids=a&ids=b', 200, forwarded('/api/v2/waits?ids=a&ids=b')],
    ['/v1/conditions', 200, forwarded('/v1/conditions')],
    ['/web-map/?venueId=ZANO_CR', 200, '<p>map</p>'],
    ['/web-map/none.js', 404, ''],
    ['/../secret.txt', 404, ''],
    ['/web-map/%2e%2e/%2e%2e/secret.txt', 404, ''],
    ['/web-map/..%5c..%5csecret.txt', 404, ''],
  ]
  for (const [path, status, body, method = 'GET'] of expectedReplies)
    expect([path, await sendRequest(path, { method })]).toEqual([path, { status, body }])
})

test('serves parts of the tiles file', async () => {
  const { sendRequest } = await startServer()
  const tiles = '/map_ZANO_CR.pmtiles'
  expect(await sendRequest(tiles, { Range: 'bytes=2-4' })).toEqual({ status: 206, body: '234' })
  expect(await sendRequest(tiles, { Range: 'bytes=8-99' })).toEqual({ status: 206, body: '89' })
  expect(await sendRequest(tiles, { Range: 'bytes=10-' })).toEqual({ status: 416, body: '' })
})

test('answers only our own page, and sends the current token to the platform', async () => {
  const { sendRequest, rerender, result, server } = await startServer()
  const foreignHeaders: Record<string, string>[] = [
    { Host: 'evil.example' },
    { 'User-Agent': 'another app' },
    { Origin: 'https://evil.example', method: 'POST' },
    { 'Sec-Fetch-Site': 'cross-site' },
  ]
  for (const headers of foreignHeaders) expect(await sendRequest('/v1/me', headers)).toEqual({ status: 403, body: '' })
  expect(platform.requests).toEqual([])
  expect(await sendRequest('/v1/me', { Origin: server.origin, 'Sec-Fetch-Site': 'same-origin' })).toMatchObject({ status: 200 })

  rerender({ token: 'renewed' })
  expect((await sendRequest('/v1/me')).body).toBe(forwarded('/v1/me', 'renewed'))
  expect(result.current).toBe(server)
})

test('returns null on a phone without a local server', async () => {
  phone.supportsLocalServer = false
  seedPersistedSlice('map', { webroot: webroot() })
  const { wrapper } = await startApp()
  const { result } = renderHook(() => useLocalMapProxyServer(platform.origin, 'token'), { wrapper })
  await waitUntil('the hook has returned a result', () => result.current !== undefined)
  expect(result.current).toBeNull()
  await act(async () => {})
  expect(logged('error')).toEqual([])
})
