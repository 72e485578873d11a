import { Hono } from 'hono'
import type { ResizeOptions } from 'sharp'
import { sendImage } from './media'

// an optional size and the path of the image, such as "places/cindora/wheel.jpg"; sizes are "origxorig/" (not resized),
// "fit-in/200x200/", "800x400/", and "10x10:90x90/800x0/smart/" (a crop area and a size)
const imagePathPattern = /^((?:(?:origxorig|fit-in|smart|[\dx:]+)\/)*)([a-z][\w/-]*\.(?:png|jpg|webp|svg))$/

/** Converts the size to options for sharp. A height of 0 keeps the aspect ratio. Crop areas are ignored. */
function sizeOf(size: string): ResizeOptions | undefined {
  const [, width, height] = size.match(/(?:^|\/)(\d+)x(\d+)\/(?:smart\/)?$/) ?? []
  if (!width) return undefined
  return { width: Number(width) || undefined, height: Number(height) || undefined, fit: size.startsWith('fit-in') ? 'inside' : 'cover' }
}

export const images = new Hono().get('/images/unsafe/:path{.+}', (c) => {
  const [, size = '', image] = c.req.param('path').match(imagePathPattern) ?? []
  return image ? sendImage(c, image, sizeOf(size)) : c.notFound()
})
