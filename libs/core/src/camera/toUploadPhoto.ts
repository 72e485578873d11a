import type { Photo } from '@device/camera'
import { cutPhoto } from '@device/photos'

/** A square JPEG; `base64` is the file's text, which a phone may fail to give. */
export type CapturedPhoto = Photo & { base64?: string }

/** In pixels: faces are shown small. */
const largest = 400

/** The middle of a photo, as it will be sent. */
export function toUploadPhoto({ uri, width, height }: Photo): Promise<CapturedPhoto> {
  const side = Math.min(width, height)
  const size = Math.min(side, largest)
  return cutPhoto(uri, {
    crop: { originX: (width - side) / 2, originY: (height - side) / 2, width: side, height: side },
    size: { width: size, height: size },
    quality: 0.6,
  })
}
