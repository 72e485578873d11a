import { readFile, stat } from 'node:fs/promises'
import { join } from 'node:path'
import { Hono } from 'hono'
import { getMimeType } from 'hono/utils/mime'
import sharp from 'sharp'
import { parkMap } from './data/parkMaps'

const art = join(__dirname, '../art')
const maps = join(__dirname, 'data/parkMaps.ts')
const goodFor = 60 * 60 * 1000
const rendered = new Map<string, Promise<Buffer>>()

type Format = 'png' | 'jpg' | 'webp' | 'svg'

async function render(drawing: Buffer, format: Format) {
  if (format === 'svg') return drawing
  const { width = 0 } = await sharp(drawing).metadata()
  // drawings are measured in points: three pixels each for the finest phones, and small ones may have to fill a card
  return sharp(drawing)
    .resize({ width: Math.max(600, 3 * width) })
    .toFormat(format === 'jpg' ? 'jpeg' : format)
    .toBuffer()
}

// the pattern knows no dots but the one before the ending, so no path leaves the folder
export const media = new Hono().get('/media/:picture{[\\w/-]+\\.(?:png|jpg|webp|svg)}', async (c) => {
  const [name, format] = c.req.param('picture').split('.') as [string, Format]
  const map = name.startsWith('maps/') ? parkMap(name.slice('maps/'.length)) : null
  const source = map ? maps : join(art, `${name}.svg`)
  const changed = (await stat(source).catch(() => null))?.mtime
  if (!changed) return c.notFound()

  const tag = `${changed.getTime().toString(36)}-${format}`
  c.header('ETag', `"${tag}"`)
  c.header('Last-Modified', changed.toUTCString())
  c.header('Expires', new Date(Date.now() + goodFor).toUTCString())

  const { 'if-none-match': knownTag, 'if-modified-since': knownSince } = c.req.header()
  const known = knownTag ? knownTag.includes(tag) : Date.parse(knownSince ?? '') >= Date.parse(changed.toUTCString())
  if (known) return c.body(null, 304)

  const picture = rendered.get(name + tag) ?? render(map ? Buffer.from(map) : await readFile(source), format)
  rendered.set(name + tag, picture)
  return c.body(new Uint8Array(await picture), 200, { 'Content-Type': getMimeType(c.req.path) ?? '' })
})
