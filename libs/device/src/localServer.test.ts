/// <reference types="node" />
import { request } from 'node:http'
import { createServer as mockListener, type Socket } from 'node:net'
import { clock } from '@testing/clock'
import { AppState } from 'react-native'
import { startLocalServer } from './localServer'

let mockFreeAt = 0
beforeEach(() => {
  mockFreeAt = 0
})

jest.mock('expo-crypto', () => ({ randomUUID: () => 'id' }))
// as on an iPhone: an object that was closed cannot be used again, and its port is free a little later
jest.mock('react-native-tcp-socket', () => ({
  __esModule: true,
  default: {
    createServer(answer: (socket: Socket) => void) {
      const server = mockListener(answer)
      const { listen, close } = server
      let wasUsed = false
      return Object.assign(server, {
        listen(options: object, listening: () => void) {
          const isRefused = wasUsed || Date.now() < mockFreeAt
          wasUsed = true
          if (isRefused) queueMicrotask(() => server.emit('error', 'Address already in use'))
          else listen.call(server, options, listening)
        },
        close(closed?: () => void) {
          mockFreeAt = Date.now() + 250
          return close.call(server, closed)
        },
      })
    },
  },
}))

async function startServer() {
  const server = (await startLocalServer('/maps', { '/api': () => ({ status: 200, headers: {}, body: 'here' }) }))!
  const turn = jest.mocked(AppState.addEventListener).mock.lastCall![1]
  const ask = () =>
    new Promise<string>((answered) => {
      request(`${server.origin}/api`, { headers: { 'User-Agent': server.userAgent } }, async (reply) =>
        answered(String(Buffer.concat(await reply.toArray()))),
      )
        .on('error', () => answered('nobody'))
        .end()
    })
  return { ...server, turn, ask }
}

test('after an iPhone has slept, the page finds its server where it was', async () => {
  const { turn, ask, stop } = await startServer()
  const answers: string[] = []
  for (const _ of ['once', 'and again']) {
    turn('background')
    turn('active')
    await clock.pass(100)
    answers.push(await ask())
    await clock.pass(1000)
    answers.push(await ask())
  }
  stop()
  expect(answers).toEqual(['nobody', 'here', 'nobody', 'here'])
})

test('a server that is stopped while it waits for its port stays away', async () => {
  const { turn, ask, stop } = await startServer()
  turn('background')
  turn('active')
  await clock.pass(100)
  stop()
  await clock.pass(1000)
  expect(await ask()).toBe('nobody')
})
