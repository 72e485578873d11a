import type { Photo } from '@device/camera'
import { cacheFolder, removeFile } from '@device/files'
import { cropPhoto } from '@device/photos'

/** A square JPEG. `base64` is the file's content, which some phones fail to return. */
export type CapturedPhoto = Photo & { base64?: string }

/** Season passes show the guest's photo only at a small size. */
const maxSidePx = 400

/**
 * Deletes the photo's file, because it may show a face. Keeps files outside the app's cache folder: a brand's own camera component may pass
 * the guest's original.
 */
export function deletePhoto({ uri }: Photo) {
  if (uri.startsWith(cacheFolder())) removeFile(uri).catch(() => {})
}

/**
 * Crops the centre of a photo for the upload and deletes the original file. If the guest chose the photo from the library, that file is a
 * copy.
 */
export function toUploadPhoto(photo: Photo): Promise<CapturedPhoto> {
  const { uri, width, height } = photo
  const side = Math.min(width, height)
  const size = Math.min(side, maxSidePx)
  return cropPhoto(uri, {
    crop: { originX: (width - side) / 2, originY: (height - side) / 2, width: side, height: side },
    size: { width: size, height: size },
    quality: 0.6,
  }).finally(() => deletePhoto(photo))
}
