import assert from 'node:assert/strict'
import { after, before, test } from 'node:test'
import { startPlatform } from './platform'

let platform: Awaited<ReturnType<typeof startPlatform>>
let film: Uint8Array

const get = (headers: Record<string, string> = {}) => fetch(`${platform.origin}/media/venues/cindora/hero.mp4`, { headers })
const bytesOf = async (reply: Response) => new Uint8Array(await reply.arrayBuffer())

before(async () => {
  platform = await startPlatform(0)
  film = await bytesOf(await get())
})
after(() => platform.stop())

const pieces: [range: string, status: number, first: number, end?: number][] = [
  ['bytes=0-1', 206, 0, 2],
  ['bytes=100-', 206, 100],
  ['bytes=-100', 206, -100],
  ['bytes=100-999999999', 206, 100],
  ['pages=1-2', 200, 0],
]

for (const [range, status, first, end] of pieces) {
  test(`a player that asks for ${range} gets it`, async () => {
    const reply = await get({ Range: range })
    assert.equal(reply.status, status)
    assert.deepEqual(await bytesOf(reply), film.slice(first, end))
  })
}

test('a piece behind the end is refused, and a film that has not changed is not sent again', async () => {
  assert.equal((await get({ Range: 'bytes=999999999-' })).status, 416)
  const { headers } = await get()
  assert.equal((await get({ 'If-None-Match': headers.get('ETag') ?? '' })).status, 304)
})
