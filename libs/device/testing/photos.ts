import type { Photo } from '../src/camera'
import type { CropOptions } from '../src/photos'
import { cacheFolder, writeFile } from './files'
import { phone } from './phone'
import { uuid } from './random'

export type { CropOptions }

async function copyToCache<Kind extends Photo>(photo: Kind): Promise<Kind> {
  const uri = `${cacheFolder()}${uuid()}.jpg`
  await writeFile(uri, '')
  return { ...photo, uri }
}

/** Like a real phone, returns a copy of the photo in the cache folder. */
export const pickPhoto = async (): Promise<Photo | null> => phone.chosenPhoto && copyToCache(phone.chosenPhoto)

export async function cropPhoto(uri: string, options: CropOptions): Promise<Photo & { base64?: string }> {
  phone.crops.push(options)
  return copyToCache({ uri, ...options.size, base64: phone.photoData })
}
