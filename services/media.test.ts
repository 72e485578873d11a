import assert from 'node:assert/strict'
import { after, before, test } from 'node:test'
import sharp from 'sharp'
import { startPlatform } from './platform'

let platform: Awaited<ReturnType<typeof startPlatform>>
let video: Uint8Array

const get = (headers: Record<string, string> = {}) => fetch(`${platform.origin}/media/venues/cindora/hero.mp4`, { headers })
const bytesOf = async (reply: Response) => new Uint8Array(await reply.arrayBuffer())

before(async () => {
  platform = await startPlatform(0)
  video = await bytesOf(await get())
})
after(() => platform.stop())

const ranges: [range: string, status: number, first: number, end?: number][] = [
  ['bytes=0-1', 206, 0, 2],
  ['bytes=100-', 206, 100],
  ['bytes=-100', 206, -100],
  ['bytes=100-999999999', 206, 100],
  ['pages=1-2', 200, 0],
]

for (const [range, status, first, end] of ranges) {
  test(`serves the range ${range}`, async () => {
    const reply = await get({ Range: range })
    assert.equal(reply.status, status)
    assert.deepEqual(await bytesOf(reply), video.slice(first, end))
  })
}

test('responds with 416 to a range beyond the end, and with 304 if the video has not changed', async () => {
  assert.equal((await get({ Range: 'bytes=999999999-' })).status, 416)
  const { headers } = await get()
  assert.equal((await get({ 'If-None-Match': headers.get('ETag') ?? '' })).status, 304)
})

test('the playlist of a camera refers to the byte range of a video fragment', async () => {
  const address = `${platform.origin}/media/venues/cindora/camera.m3u8`
  const playlist = await (await fetch(address)).text()
  const [, size, start, piece = ''] = playlist.match(/#EXT-X-BYTERANGE:(\d+)@(\d+)\n(.+)/) ?? []
  const reply = await fetch(new URL(piece, address), { headers: { Range: `bytes=${start}-${Number(start) + Number(size) - 1}` } })
  assert.equal(reply.status, 206)
  assert.equal(String.fromCharCode(...(await bytesOf(reply)).slice(4, 8)), 'moof')
})

const sizes: [path: string, width: number, height: number][] = [
  ['/origxorig/places', 600, 600],
  ['/places', 600, 600],
  ['/fit-in/200x200/places', 200, 200],
  ['/800x400/places', 800, 400],
  ['/10x10:90x90/800x0/smart/places', 800, 800],
  ['/origxorig/scenes', 1200, 675],
]

for (const [path, ...size] of sizes) {
  test(`resizes images for ${path}`, async () => {
    const reply = await fetch(`${platform.origin}/images/unsafe${path}/cindora/wheel.jpg`)
    const { format, width, height } = await sharp(await bytesOf(reply)).metadata()
    assert.deepEqual([format, width, height], ['jpeg', ...size])
  })
}

test('extends a square drawing instead of cutting off the top of a tower', async () => {
  const reply = await fetch(`${platform.origin}/images/unsafe/800x400/places/cindora/tower.png`)
  const picture = sharp(await bytesOf(reply)).removeAlpha()
  const top = await picture.extract({ left: 392, top: 46, width: 1, height: 1 }).raw().toBuffer()
  assert.deepEqual([...top], [255, 194, 2])
})
