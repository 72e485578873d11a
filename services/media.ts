import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { type Context, Hono } from 'hono'
import { getMimeType } from 'hono/utils/mime'
import sharp, { type ResizeOptions } from 'sharp'
import { parkOf } from './data/parks/parkOf'
import { changeOf, isKnown, sendFile } from './sendFile'
import { parkDrawing } from './webMap/parkDrawing'

const art = join(__dirname, '../art')
const trails = join(__dirname, 'webMap/trails')
/** A map has no file of its own: it counts as changed when the script that draws it was. */
const mapScript = join(__dirname, 'webMap/parkDrawing.ts')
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

function mapOf(venueId: string) {
  const park = parkOf(venueId)
  return park ? parkDrawing(park, venueId) : null
}

/** Four hundred points wide, for a card or the head of a page. */
const asScene = (drawing: string) => drawing.replace('viewBox="0 0 100 100"', 'width="400" height="225" viewBox="0 21.875 100 56.25"')

const asBadge = (drawing: string) =>
  drawing.replace(
    /(<svg[^>]*>)(.*)<\/svg>/s,
    '$1<clipPath id="badge"><circle cx="50" cy="50" r="50"/></clipPath><g clip-path="url(#badge)">$2</g></svg>',
  )

const cuts: { [folder: string]: typeof asBadge } = { badges: asBadge, scenes: asScene, cameras: asScene }

/** The sky and the two hills that drawings of places have in common. */
const ground = /<path(?=[^>]* d="M(?:0 0h100|-4 75c|-4 87c))/g

/** Leaves the whole of a place in a picture that is so many times as broad as high: sky and hills go on to both sides. */
function broadened(drawing: string, breadth: number) {
  if (drawing.match(ground)?.length !== 3) return drawing
  const left = 50 - 50 * breadth
  return drawing
    .replace('viewBox="0 0 100 100"', `viewBox="${left} 0 ${100 * breadth} 100"`)
    .replace(ground, `<path transform="matrix(${breadth} 0 0 1 ${left} 0)"`)
}

/** Tracks and garlands run out of their drawings on both sides: those are cut like photos. */
const hasRoom = (name: string) => name.startsWith('places/') && !/(coaster|lanterns)$/.test(name)

/**
 * A drawing of art/ or the map of a venue: "places/cindora/wheel.jpg", "maps/ZANO_CR.png"; "badges/cindora/wheel.png" is the same place
 * cut out round, "scenes/cindora/wheel.jpg" its middle, and "cameras/cindora/wheel.jpg" what a camera sees of it.
 */
export async function sendPicture(c: Context, picture: string, size?: ResizeOptions) {
  const [name, format] = picture.split('.') as [string, Format]
  const map = name.startsWith('maps/') ? mapOf(name.slice('maps/'.length)) : null
  const [folder = ''] = name.split('/')
  const cut = cuts[folder]
  const source = map ? mapScript : join(art, `${cut ? name.replace(folder, 'places') : name}.svg`)
  const changed = await changeOf(source)
  if (!changed) return c.notFound()
  if (isKnown(c, changed, format)) return c.body(null, 304)

  const breadth = size?.fit === 'cover' && size.width && size.height ? size.width / size.height : 1
  const key = `${c.req.path} ${changed.getTime()}`
  const drawing = map ?? (await readFile(source, 'utf8'))
  let shown = drawing
  if (cut) shown = cut(drawing)
  else if (breadth > 1 && hasRoom(name)) shown = broadened(drawing, breadth)
  const rendered = pictures.get(key) ?? render(Buffer.from(shown), format, size)
  pictures.set(key, rendered)
  return c.body(new Uint8Array(await rendered), 200, { 'Content-Type': getMimeType(c.req.path) ?? '' })
}

// the patterns know no dots but the one before the ending, so no path leaves the folder
export const media = new Hono()
  .get('/media/:picture{[\\w/-]+\\.(?:png|jpg|webp|svg)}', (c) => sendPicture(c, c.req.param('picture')))
  .get('/media/:film{[\\w/-]+\\.mp4}', (c) => sendFile(c, join(art, c.req.param('film')), 'video/mp4'))
  .get('/media/maps/:venue{\\w+\\.pdf}', (c) => sendFile(c, join(trails, c.req.param('venue')), 'application/pdf'))
  // a page shows all faces at once, so they come no larger than the profile needs them
  .get('/avatars/ZANO/:face{[\\w-]+\\.webp}', (c) => sendPicture(c, `avatars/${c.req.param('face')}`, { width: 384 }))
