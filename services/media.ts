import { readFile, stat } from 'node:fs/promises'
import { join } from 'node:path'
import { type Context, Hono } from 'hono'
import { getMimeType } from 'hono/utils/mime'
import sharp, { type ResizeOptions } from 'sharp'
import { parkMap } from './data/parkMaps'

const art = join(__dirname, '../art')
const maps = join(__dirname, 'data/parkMaps.ts')
const goodFor = 60 * 60 * 1000
const pictures = new Map<string, Promise<Buffer>>()

type Format = 'png' | 'jpg' | 'webp' | 'svg'

/** Drawings are measured in points: three pixels each for the finest phones, and small ones may have to fill a card. */
async function sizeFor(drawing: Buffer): Promise<ResizeOptions> {
  const { width = 0 } = await sharp(drawing).metadata()
  return { width: Math.max(600, 3 * width) }
}

async function render(drawing: Buffer, format: Format, size?: ResizeOptions) {
  if (format === 'svg') return drawing
  return sharp(drawing)
    .resize(size ?? (await sizeFor(drawing)))
    .toFormat(format === 'jpg' ? 'jpeg' : format)
    .toBuffer()
}

/** Marks the reply for a cache, and says whether the caller has this version already. */
function isKnown(c: Context, changed: Date, format: string): boolean {
  const tag = `${changed.getTime().toString(36)}-${format}`
  c.header('ETag', `"${tag}"`)
  c.header('Last-Modified', changed.toUTCString())
  c.header('Expires', new Date(Date.now() + goodFor).toUTCString())

  const { 'if-none-match': knownTag, 'if-modified-since': knownSince } = c.req.header()
  return knownTag ? knownTag.includes(tag) : Date.parse(knownSince ?? '') >= Date.parse(changed.toUTCString())
}

const changeOf = async (file: string) => (await stat(file).catch(() => null))?.mtime

const asBadge = (drawing: string) =>
  drawing.replace(
    /(<svg[^>]*>)(.*)<\/svg>/s,
    '$1<clipPath id="badge"><circle cx="50" cy="50" r="50"/></clipPath><g clip-path="url(#badge)">$2</g></svg>',
  )

/** A drawing of art/ or the map of a park, such as "places/cindora/wheel.jpg"; "badges/cindora/wheel.png" is the same place cut out round. */
export async function sendPicture(c: Context, picture: string, size?: ResizeOptions) {
  const [name, format] = picture.split('.') as [string, Format]
  const map = name.startsWith('maps/') ? parkMap(name.slice('maps/'.length)) : null
  const source = map ? maps : join(art, `${name.replace(/^badges\//, 'places/')}.svg`)
  const changed = await changeOf(source)
  if (!changed) return c.notFound()
  if (isKnown(c, changed, format)) return c.body(null, 304)

  const key = `${c.req.path} ${changed.getTime()}`
  const drawing = map ?? (await readFile(source, 'utf8'))
  const rendered = pictures.get(key) ?? render(Buffer.from(name.startsWith('badges/') ? asBadge(drawing) : drawing), format, size)
  pictures.set(key, rendered)
  return c.body(new Uint8Array(await rendered), 200, { 'Content-Type': getMimeType(c.req.path) ?? '' })
}

/** Without a range that can be read, all of it. */
function partOf(size: number, range = '') {
  const [, first, last] = range.match(/^bytes=(\d*)-(\d*)$/) ?? []
  if (first) return { start: Number(first), end: Math.min(last ? Number(last) : size, size - 1) }
  return last ? { start: Math.max(0, size - Number(last)), end: size - 1 } : null
}

/** Players read a film in pieces; an iPhone plays none that only comes whole. */
async function sendFilm(c: Context, name: string) {
  const file = join(art, name)
  const changed = await changeOf(file)
  if (!changed) return c.notFound()
  if (isKnown(c, changed, 'mp4')) return c.body(null, 304)

  const film = new Uint8Array(await readFile(file))
  const part = partOf(film.length, c.req.header('Range'))
  c.header('Accept-Ranges', 'bytes')
  c.header('Content-Type', 'video/mp4')
  if (!part) return c.body(film)
  if (part.start > part.end) return c.body(null, 416, { 'Content-Range': `bytes */${film.length}` })
  return c.body(film.slice(part.start, part.end + 1), 206, { 'Content-Range': `bytes ${part.start}-${part.end}/${film.length}` })
}

// the patterns know no dots but the one before the ending, so no path leaves the folder
export const media = new Hono()
  .get('/media/:picture{[\\w/-]+\\.(?:png|jpg|webp|svg)}', (c) => sendPicture(c, c.req.param('picture')))
  .get('/media/:film{[\\w/-]+\\.mp4}', (c) => sendFilm(c, c.req.param('film')))
  // a page shows all faces at once, so they come no larger than the profile needs them
  .get('/avatars/ZANO/:face{[\\w-]+\\.webp}', (c) => sendPicture(c, `avatars/${c.req.param('face')}`, { width: 384 }))
