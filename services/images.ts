import { Hono } from 'hono'
import type { ResizeOptions } from 'sharp'
import { sendPicture } from './media'

// an optional size, then the path of the image; the size is "origxorig/", "fit-in/200x200/", "800x400/", or a crop and "800x0/smart/"
const path = /^((?:(?:origxorig|fit-in|smart|[\dx:]+)\/)*)([a-z][\w/-]*\.(?:png|jpg|webp|svg))$/

/** A height of 0 keeps the aspect ratio. Crops are ignored. */
function sizeOf(form: string): ResizeOptions | undefined {
  const [, width, height] = form.match(/(?:^|\/)(\d+)x(\d+)\/(?:smart\/)?$/) ?? []
  if (!width) return undefined
  return { width: Number(width) || undefined, height: Number(height) || undefined, fit: form.startsWith('fit-in') ? 'inside' : 'cover' }
}

export const images = new Hono().get('/images/unsafe/:path{.+}', (c) => {
  const [, form = '', picture] = c.req.param('path').match(path) ?? []
  return picture ? sendPicture(c, picture, sizeOf(form)) : c.notFound()
})
