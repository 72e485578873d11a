import type { Photo } from '@device/camera'
import { cacheFolder, removeFile } from '@device/files'
import { cropPhoto } from '@device/photos'

/** A square JPEG; `base64` is the file's text, which a phone may fail to give. */
export type CapturedPhoto = Photo & { base64?: string }

/** In pixels: faces are shown small. */
const largest = 400

/** No face stays behind on the phone. A brand's own way to take photos may hand over one that lies elsewhere: that is not ours. */
export function forgetPhoto({ uri }: Photo) {
  if (uri.startsWith(cacheFolder())) removeFile(uri).catch(() => {})
}

/** The middle of a photo, as it will be sent. The photo itself goes: of one that the guest has chosen it is a copy. */
export function toUploadPhoto(photo: Photo): Promise<CapturedPhoto> {
  const { uri, width, height } = photo
  const side = Math.min(width, height)
  const size = Math.min(side, largest)
  return cropPhoto(uri, {
    crop: { originX: (width - side) / 2, originY: (height - side) / 2, width: side, height: side },
    size: { width: size, height: size },
    quality: 0.6,
  }).finally(() => forgetPhoto(photo))
}
