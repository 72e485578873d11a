/*
 * Starts a platform on port 0 and checks over HTTP how it serves videos, playlists and images. The
 * whole video is fetched once before the tests, and the range tests compare their replies with
 * slices of it. The image tests decode the replies with sharp, so they check real pixels and not
 * only headers.
 */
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

/**
 * Start and end are arguments for slice, whose end is exclusive, while the end in a Range header
 * is inclusive: "bytes=0-1" is slice(0, 2). A negative start counts from the end, like the suffix
 * range "bytes=-100".
 */
const ranges: [range: string, start: number, end?: number][] = [
  ['bytes=0-1', 0, 2],
  ['bytes=100-', 100],
  ['bytes=-100', -100],
  ['bytes=100-999999999', 100],
]

for (const [range, start, end] of ranges) {
  test(`serves the range "${range}" of a video`, async () => {
    const reply = await get({ Range: range })
    assert.equal(reply.status, 206)
    assert.deepEqual(await bytesOf(reply), video.slice(start, end))
  })
}

test('serves the whole video if the unit of the range is unknown', async () => {
  const reply = await get({ Range: 'pages=1-2' })
  assert.equal(reply.status, 200)
  assert.deepEqual(await bytesOf(reply), video)
})

test('responds with 416 to a range beyond the end of a video', async () => {
  assert.equal((await get({ Range: 'bytes=999999999-' })).status, 416)
})

test('responds with 304 if a video has not changed', async () => {
  const { headers } = await get()
  assert.equal((await get({ 'If-None-Match': headers.get('ETag') ?? '' })).status, 304)
})

test('the playlist of a camera refers to the byte range of a video fragment', async () => {
  const playlistUrl = `${platform.origin}/media/venues/cindora/camera.m3u8`
  const playlist = await (await fetch(playlistUrl)).text()
  const [, size, start, fragment = ''] = playlist.match(/#EXT-X-BYTERANGE:(\d+)@(\d+)\n(.+)/) ?? []
  // The playlist gives a length and an offset, and the header needs the last byte: 500@1000
  // becomes bytes=1000-1499.
  const reply = await fetch(new URL(fragment, playlistUrl), { headers: { Range: `bytes=${start}-${Number(start) + Number(size) - 1}` } })
  assert.equal(reply.status, 206)
  // An MP4 box begins with four bytes for its size and four for its type. A fragment starts with a
  // "moof" box.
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
  test(`serves images under ${path} with ${size.join(' × ')} pixels`, async () => {
    const reply = await fetch(`${platform.origin}/images/unsafe${path}/cindora/wheel.jpg`)
    const { format, width, height } = await sharp(await bytesOf(reply)).metadata()
    assert.deepEqual([format, width, height], ['jpeg', ...size])
  })
}

test('extends a square drawing instead of cutting off the top of a tower', async () => {
  const reply = await fetch(`${platform.origin}/images/unsafe/800x400/places/cindora/tower.png`)
  const image = sharp(await bytesOf(reply)).removeAlpha()
  // At 800x400, the widened drawing has 4 pixels per unit and begins at x = -50, so this pixel
  // shows the point (48, 11.5). Cropping would have cut off the top 25 units and the roof with
  // them.
  const roofColour = await image.extract({ left: 392, top: 46, width: 1, height: 1 }).raw().toBuffer()
  assert.deepEqual([...roofColour], [255, 194, 2])
})
