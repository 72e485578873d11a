import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { type Context, Hono } from 'hono'
import { getMimeType } from 'hono/utils/mime'
import sharp, { type ResizeOptions } from 'sharp'
import { parkOf } from './data/parks/parkOf'
import { isNotModified, modificationTimeOf, sendFile } from './sendFile'
import { parkDrawing } from './webMap/parkDrawing'

const artFolder = join(__dirname, '../art')
const trailsFolder = join(__dirname, 'webMap/trails')
/** This script generates the maps. For caching, its modification time counts as theirs. */
const mapScript = join(__dirname, 'webMap/parkDrawing.ts')
const renderedImages = new Map<string, Promise<Buffer>>()

type Format = 'png' | 'jpg' | 'webp' | 'svg'

/** Drawings are sized in points. Renders three pixels per point, as dense phone screens need, and at least 600 px to fill a card. */
async function defaultSizeOf(drawing: Buffer): Promise<ResizeOptions> {
  const { width = 0 } = await sharp(drawing).metadata()
  return { width: Math.max(600, 3 * width) }
}

async function render(drawing: Buffer, format: Format, size?: ResizeOptions) {
  if (format === 'svg') return drawing
  return sharp(drawing)
    .resize(size ?? (await defaultSizeOf(drawing)))
    .toFormat(format === 'jpg' ? 'jpeg' : format)
    .toBuffer()
}

function mapOf(venueId: string) {
  const park = parkOf(venueId)
  return park ? parkDrawing(park, venueId) : null
}

/** The middle of a drawing in 16:9, 400 points wide, for cards and page headers. */
const asScene = (drawing: string) => drawing.replace('viewBox="0 0 100 100"', 'width="400" height="225" viewBox="0 21.875 100 56.25"')

const asBadge = (drawing: string) =>
  drawing.replace(
    /(<svg[^>]*>)(.*)<\/svg>/s,
    '$1<clipPath id="badge"><circle cx="50" cy="50" r="50"/></clipPath><g clip-path="url(#badge)">$2</g></svg>',
  )

const variants: { [folder: string]: typeof asBadge } = { badges: asBadge, scenes: asScene, cameras: asScene }

/** Matches the sky and the two hills in the background of each place's drawing. */
const backgroundShapes = /<path(?=[^>]* d="M(?:0 0h100|-4 75c|-4 87c))/g

/** Fits a square drawing into a wider image without cropping, by stretching sky and hills. */
function widened(drawing: string, aspectRatio: number) {
  if (drawing.match(backgroundShapes)?.length !== 3) return drawing
  const left = 50 - 50 * aspectRatio
  return drawing
    .replace('viewBox="0 0 100 100"', `viewBox="${left} 0 ${100 * aspectRatio} 100"`)
    .replace(backgroundShapes, `<path transform="matrix(${aspectRatio} 0 0 1 ${left} 0)"`)
}

/** Whether a drawing can be widened. If its tracks or garlands reach the edges, it is cropped like a photo instead. */
const canBeWidened = (name: string) => name.startsWith('places/') && !/(coaster|lanterns)$/.test(name)

/**
 * Renders a drawing from art/, such as "places/cindora/wheel.jpg", or a venue's map, such as "maps/ZANO_CR.png". The folders "badges",
 * "scenes" and "cameras" are variants of "places": "badges" are round, "scenes" and "cameras" are in 16:9.
 */
export async function sendImage(c: Context, path: string, size?: ResizeOptions) {
  const [name, format] = path.split('.') as [string, Format]
  const map = name.startsWith('maps/') ? mapOf(name.slice('maps/'.length)) : null
  const [folder = ''] = name.split('/')
  const variant = variants[folder]
  const source = map ? mapScript : join(artFolder, `${variant ? name.replace(folder, 'places') : name}.svg`)
  const modifiedAt = await modificationTimeOf(source)
  if (!modifiedAt) return c.notFound()
  if (isNotModified(c, modifiedAt, format)) return c.body(null, 304)

  const aspectRatio = size?.fit === 'cover' && size.width && size.height ? size.width / size.height : 1
  const key = `${c.req.path} ${modifiedAt.getTime()}`
  const drawing = map ?? (await readFile(source, 'utf8'))
  let adjusted = drawing
  if (variant) adjusted = variant(drawing)
  else if (aspectRatio > 1 && canBeWidened(name)) adjusted = widened(drawing, aspectRatio)
  const rendered = renderedImages.get(key) ?? render(Buffer.from(adjusted), format, size)
  renderedImages.set(key, rendered)
  return c.body(new Uint8Array(await rendered), 200, { 'Content-Type': getMimeType(c.req.path) ?? '' })
}

// the patterns allow no dot except before the file extension, so a path cannot leave the folder
export const media = new Hono()
  .get('/media/:image{[\\w/-]+\\.(?:png|jpg|webp|svg)}', (c) => sendImage(c, c.req.param('image')))
  .get('/media/:video{[\\w/-]+\\.mp4}', (c) => sendFile(c, join(artFolder, c.req.param('video')), 'video/mp4'))
  .get('/media/maps/:venue{\\w+\\.pdf}', (c) => sendFile(c, join(trailsFolder, c.req.param('venue')), 'application/pdf'))
  // the app shows all avatars at once when guests choose one, so they are no larger than necessary
  .get('/avatars/ZANO/:avatar{[\\w-]+\\.webp}', (c) => sendImage(c, `avatars/${c.req.param('avatar')}`, { width: 384 }))
