import { readFile, stat } from 'node:fs/promises'
import { join } from 'node:path'
import { Hono } from 'hono'
import { getMimeType } from 'hono/utils/mime'
import sharp from 'sharp'

const art = join(__dirname, '../art')
const goodFor = 60 * 60 * 1000
const rendered = new Map<string, Promise<Buffer>>()

type Format = 'png' | 'jpg' | 'webp' | 'svg'

async function render(drawing: string, format: Format) {
  if (format === 'svg') return readFile(drawing)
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
  const drawing = join(art, `${name}.svg`)
  const changed = (await stat(drawing).catch(() => null))?.mtime
  if (!changed) return c.notFound()

  const tag = `${changed.getTime().toString(36)}-${format}`
  c.header('ETag', `"${tag}"`)
  c.header('Last-Modified', changed.toUTCString())
  c.header('Expires', new Date(Date.now() + goodFor).toUTCString())

  const { 'if-none-match': knownTag, 'if-modified-since': knownSince } = c.req.header()
  const known = knownTag ? knownTag.includes(tag) : Date.parse(knownSince ?? '') >= Date.parse(changed.toUTCString())
  if (known) return c.body(null, 304)

  const picture = rendered.get(drawing + tag) ?? render(drawing, format)
  rendered.set(drawing + tag, picture)
  return c.body(new Uint8Array(await picture), 200, { 'Content-Type': getMimeType(c.req.path) ?? '' })
})
