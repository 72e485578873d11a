/// <reference types="node" />
import { Agent, type IncomingMessage, request } from 'node:http'
import { createServer as mockCreateServer, type Socket } from 'node:net'
import { clock } from '@testing/clock'
import { AppState, Platform } from 'react-native'
import { startLocalServer } from './localServer'

let mockPortFreeAt = 0
beforeEach(() => {
  mockPortFreeAt = 0
})

jest.mock('expo-crypto', () => ({ randomUUID: () => 'id' }))
// a tile file of 1 GB, in which each byte depends on its position
const mockTiles = { size: 2 ** 30, longestRead: 0, lastReadEnd: 0, openHandles: 0 }
jest.mock('expo-file-system', () => ({
  FileMode: { ReadOnly: 'r' },
  File: function File(file: string) {
    const open = () => {
      mockTiles.openHandles += 1
      const handle = { offset: 0, readBytes, close }
      function close() {
        mockTiles.openHandles -= 1
      }
      function readBytes(length: number) {
        mockTiles.longestRead = Math.max(mockTiles.longestRead, length)
        mockTiles.lastReadEnd = handle.offset + length
        return Uint8Array.from({ length }, (_, index) => (handle.offset + index) % 251)
      }
      return handle
    }
    return { exists: file === 'file:///maps/tiles.pmtiles', size: mockTiles.size, open }
  },
}))
// like the package on iOS: a closed server cannot listen again, and its port is free only a little later
jest.mock('react-native-tcp-socket', () => ({
  __esModule: true,
  default: {
    createServer(onConnection: (socket: Socket) => void) {
      const server = mockCreateServer(onConnection)
      const { listen, close } = server
      let wasUsed = false
      return Object.assign(server, {
        listen(options: object, listening: () => void) {
          const isRefused = wasUsed || Date.now() < mockPortFreeAt
          wasUsed = true
          if (isRefused) queueMicrotask(() => server.emit('error', 'Address already in use'))
          else listen.call(server, options, listening)
        },
        close(closed?: () => void) {
          mockPortFreeAt = Date.now() + 250
          return close.call(server, closed)
        },
      })
    },
  },
}))

async function startServer() {
  const server = (await startLocalServer('/maps', { '/api': () => ({ status: 200, headers: {}, body: 'here' }) }, '/'))!
  const changeAppState = jest.mocked(AppState.addEventListener).mock.lastCall![1]
  const sendRequest = () =>
    new Promise<string>((resolve) => {
      request(`${server.origin}/api`, { headers: { 'User-Agent': server.userAgent } }, async (reply) =>
        resolve(String(Buffer.concat(await reply.toArray()))),
      )
        .on('error', () => resolve('unreachable'))
        .end()
    })
  return { ...server, changeAppState, sendRequest }
}

test('on iOS, listens on the same port again after the app was suspended', async () => {
  const { changeAppState, sendRequest, stop } = await startServer()
  const replies: string[] = []
  for (const _ of ['first suspension', 'second suspension']) {
    changeAppState('background')
    changeAppState('active')
    await clock.pass(100)
    replies.push(await sendRequest())
    await clock.pass(1000)
    replies.push(await sendRequest())
  }
  stop()
  expect(replies).toEqual(['unreachable', 'here', 'unreachable', 'here'])
})

test('does not listen again if it is stopped while it waits for its port', async () => {
  const { changeAppState, sendRequest, stop } = await startServer()
  changeAppState('background')
  changeAppState('active')
  await clock.pass(100)
  stop()
  await clock.pass(1000)
  expect(await sendRequest()).toBe('unreachable')
})

test('reads tiles only as fast as the page receives them, never the whole file', async () => {
  const { origin, userAgent, stop } = await startServer()
  const sendRequest = (range: string) =>
    new Promise<IncomingMessage>((resolve) => {
      request(`${origin}/tiles.pmtiles`, { headers: { 'User-Agent': userAgent, Range: range } }, resolve).end()
    })
  const from = 900_000_000
  const piece = await sendRequest(`bytes=${from}-${from + 599_999}`)
  expect(piece.headers['content-range']).toBe(`bytes ${from}-${from + 599_999}/${mockTiles.size}`)
  const bytes = Buffer.concat(await piece.toArray())
  expect(bytes.equals(Uint8Array.from({ length: 600_000 }, (_, index) => (from + index) % 251))).toBe(true)

  const all = await sendRequest('bytes=0-')
  expect(all.headers['content-length']).toBe(String(mockTiles.size))
  await clock.pass(1000)
  expect(mockTiles.lastReadEnd).toBeLessThan(mockTiles.size / 10)
  expect(mockTiles.longestRead).toBeLessThan(1_000_000)
  all.destroy()
  stop()
  expect(mockTiles.openHandles).toBe(0)
})

test('on Android, keeps the connection open until a request other than GET', async () => {
  const platform = jest.replaceProperty(Platform, 'OS', 'android')
  const { origin, userAgent, stop } = await startServer()
  const agent = new Agent({ keepAlive: true })
  const sendRequest = (path: string, method = 'GET') =>
    new Promise((resolve) => {
      const sentRequest = request(origin + path, { method, agent, headers: { 'User-Agent': userAgent } }, async (reply) => {
        // each connection has a port of its own
        const { localPort } = reply.socket
        resolve({ status: reply.statusCode, body: String(Buffer.concat(await reply.toArray())), localPort })
      })
      // the server must not take this body for another request
      sentRequest.end(method === 'POST' ? 'GET /api HTTP/1.1\r\n\r\n' : undefined)
    })
  const first = await sendRequest('/api')
  expect(first).toMatchObject({ status: 200, body: 'here' })
  const { localPort } = first as { localPort: number }
  expect(await sendRequest('/none.png')).toEqual({ status: 404, body: '', localPort })
  expect(await sendRequest('/api', 'POST')).toEqual({ status: 200, body: 'here', localPort })
  expect(await sendRequest('/api')).not.toMatchObject({ localPort })
  agent.destroy()
  stop()
  platform.restore()
})
