import { Hono } from 'hono'
import sharp from 'sharp'
import { baseUrls } from './baseUrls'
import { requireSession } from './guest'

/** Uploaded photos by season pass number, newest last. */
const photos = new Map<string, Buffer[]>()

/** The first pass of each family has a photo from the start. */
const defaultPhoto = (number: string) => (number.endsWith('-1') ? '/avatars/ZANO/fox.webp' : undefined)

export const seasonPasses = new Hono()
  .get('/zuvi/v1/season-pass/:number', requireSession, (c) => {
    const number = c.req.param('number')
    const { platform } = baseUrls(c)
    const version = photos.get(number)?.length
    if (version) {
      const imageName = `pass-${number}-${version}.jpg`
      return c.json({ imageUrl: `${platform}/zuvi/photos/${encodeURIComponent(number)}/${version}.jpg`, imageName })
    }
    const photo = defaultPhoto(number)
    return c.json(photo ? { imageUrl: platform + photo, imageName: `pass-${number}-0.webp` } : {})
  })
  .put('/zuvi/v1/season-pass/:number/image', requireSession, async (c) => {
    const { data } = await c.req.json<{ data?: string }>()
    const photo = Buffer.from(data ?? '', 'base64')
    const { format } = await sharp(photo)
      .metadata()
      .catch(() => ({ format: undefined }))
    if (format !== 'jpeg') return c.json({ message: 'The photo must be a JPEG' }, 400)
    const number = c.req.param('number')
    photos.set(number, [...(photos.get(number) ?? []), photo])
    return c.body(null, 204)
  })
  .get('/zuvi/photos/:number/:version{\\d+\\.jpg}', (c) => {
    const photo = photos.get(c.req.param('number'))?.[Number.parseInt(c.req.param('version'), 10) - 1]
    return photo ? c.body(new Uint8Array(photo), 200, { 'Content-Type': 'image/jpeg' }) : c.notFound()
  })
