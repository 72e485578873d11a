import { localServer } from '@testing/localServer'
import { extractCacheHeaderInfo, FetchError, fetchJsonWrapper, getData, getEtag, postData, putData } from './fetchJson'

const replies: Record<string, { status: number; body?: string }> = {
  '/json': { status: 200, body: '{"id":7}' },
  '/nothing': { status: 204 },
  '/empty': { status: 200 },
  '/text': { status: 200, body: 'ok' },
  '/missing': { status: 404, body: '{"message":"no such venue"}' },
  '/hotspot': { status: 200, body: '\n<!doctype html><h1>Welcome</h1>' },
  '/broken': { status: 500, body: '<h1>Sorry</h1>' },
}

const server = localServer(({ method, url, headers, bytes }) => {
  const reply = replies[url]
  if (reply) return new Response(reply.body, { status: reply.status })
  const echo = { method, type: headers['content-type'], customer: headers['x-customer'], body: String(bytes) }
  return Response.json(echo, { headers: { ETag: 'W/"abc"', Expires: 'Wed, 21 Oct 2026 07:28:00 GMT' } })
})

test.each([
  ['JSON', { id: 7 }, '/json'],
  ['status 204', undefined, '/nothing'],
  ['an empty body', undefined, '/empty'],
  ['text that is not JSON', undefined, '/text'],
])('for a reply with %s, returns %j', async (_, body, path) => {
  expect(await getData(server.origin + path)).toEqual(body)
})

test.each([
  ['/missing', 404, 'Not Found', 'no such venue'],
  ['/broken', 500, 'Internal Server Error', 'Internal Server Error'],
])('an error reply (%s) rejects with its status and message', async (path, status, statusText, message) => {
  const failure = await getData(server.origin + path).catch((error) => error)
  expect(failure).toBeInstanceOf(FetchError)
  expect(failure).toMatchObject({
    name: 'FetchError',
    message: statusText,
    data: { message },
    response: { status, url: server.origin + path },
  })
})

test('rejects an HTML page in place of a JSON reply', async () => {
  await expect(getData(`${server.origin}/hotspot`)).rejects.toThrow('HTML page')
})

test('sends the body as JSON, and lets callers override the headers', async () => {
  const url = `${server.origin}/echo`
  const type = 'application/json'
  expect(await postData(url, { a: 1 }, { 'X-Customer': 'zano' })).toEqual({ method: 'POST', type, customer: 'zano', body: '{"a":1}' })
  expect(await putData(url, false)).toEqual({ method: 'PUT', type, body: '' })

  const form = 'application/x-www-form-urlencoded'
  const options = { method: 'POST', body: 'a=1', headers: { 'content-type': 'text/plain', 'x-customer': 'zano' } }
  expect(await fetchJsonWrapper(url, options, { 'CONTENT-TYPE': form })).toEqual({
    method: 'POST',
    type: form,
    customer: 'zano',
    body: 'a=1',
  })
})

test('rejects with the original error if the network fails', async () => {
  await expect(getData('http://127.0.0.1:1')).rejects.toMatchObject({ name: 'TypeError' })
})

test('reads the ETag and expiry of a remote file', async () => {
  expect(await getEtag(`${server.origin}/file`)).toEqual({ etag: 'W/abc', indicatedCheckDate: Date.UTC(2026, 9, 21, 7, 28) })
  expect(extractCacheHeaderInfo([['EXPIRES', 'soon']])).toEqual({})
})
