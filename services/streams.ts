import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { Hono } from 'hono'

const seconds = 6

/** An endless live playlist that repeats one video. Segment numbers come from the clock. */
function playlist(film: Buffer) {
  const head = film.indexOf('moof') - 4
  const first = Math.floor(Date.now() / 1000 / seconds)
  const piece = ['#EXT-X-DISCONTINUITY', `#EXTINF:${seconds},`, `#EXT-X-BYTERANGE:${film.length - head}@${head}`, 'camera.mp4']
  return [
    '#EXTM3U',
    '#EXT-X-VERSION:7',
    `#EXT-X-TARGETDURATION:${seconds}`,
    `#EXT-X-MEDIA-SEQUENCE:${first}`,
    `#EXT-X-DISCONTINUITY-SEQUENCE:${first}`,
    `#EXT-X-MAP:URI="camera.mp4",BYTERANGE="${head}@0"`,
    ...piece,
    ...piece,
    ...piece,
  ].join('\n')
}

export const streams = new Hono().get('/media/venues/:park{\\w+}/camera.m3u8', async (c) => {
  const film = await readFile(join(__dirname, `../art/venues/${c.req.param('park')}/camera.mp4`)).catch(() => null)
  return film ? c.body(playlist(film), 200, { 'Content-Type': 'application/vnd.apple.mpegurl' }) : c.notFound()
})
