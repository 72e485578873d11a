import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { Hono } from 'hono'

const segmentSeconds = 6

/** An endless live playlist that repeats one video. Segment numbers come from the clock. */
function playlist(video: Buffer) {
  // everything before the first fragment, which starts with its length in 4 bytes and then "moof"
  const headerLength = video.indexOf('moof') - 4
  const firstSegment = Math.floor(Date.now() / 1000 / segmentSeconds)
  const segment = [
    '#EXT-X-DISCONTINUITY',
    `#EXTINF:${segmentSeconds},`,
    `#EXT-X-BYTERANGE:${video.length - headerLength}@${headerLength}`,
    'camera.mp4',
  ]
  return [
    '#EXTM3U',
    '#EXT-X-VERSION:7',
    `#EXT-X-TARGETDURATION:${segmentSeconds}`,
    `#EXT-X-MEDIA-SEQUENCE:${firstSegment}`,
    `#EXT-X-DISCONTINUITY-SEQUENCE:${firstSegment}`,
    `#EXT-X-MAP:URI="camera.mp4",BYTERANGE="${headerLength}@0"`,
    ...segment,
    ...segment,
    ...segment,
  ].join('\n')
}

export const streams = new Hono().get('/media/venues/:park{\\w+}/camera.m3u8', async (c) => {
  const video = await readFile(join(__dirname, `../art/venues/${c.req.param('park')}/camera.mp4`)).catch(() => null)
  return video ? c.body(playlist(video), 200, { 'Content-Type': 'application/vnd.apple.mpegurl' }) : c.notFound()
})
