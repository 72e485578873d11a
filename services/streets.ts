import { Hono } from 'hono'
import sharp from 'sharp'

/** One map tile for every position. Its streets continue in the neighbouring tiles. */
const tile = `<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256">
  <path fill="#EEF0E5" d="M0 0h256v256H0z"/>
  <path fill="#CFE3C2" d="M150 20h80v70h-80z"/>
  <path fill="none" stroke="#fff" stroke-width="12" d="M0 128h256M128 0v256"/>
  <path fill="none" stroke="#fff" stroke-width="6" d="M0 200h128M60 0v128M200 128v128"/>
</svg>`

const image = sharp(Buffer.from(tile)).png().toBuffer()

/** Replaces the public street map, on which the app shows a webcam's position if the venue has no map. */
export const streets = new Hono().get('/streets/:z/:x/:y', async (c) =>
  c.body(new Uint8Array(await image), 200, { 'Content-Type': 'image/png' }),
)
