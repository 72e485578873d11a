import type { Photo } from '../src/camera'
import type { Cut } from '../src/photos'
import { cacheFolder, writeFile } from './files'
import { phone } from './phone'
import { uuid } from './random'

export type { Cut }

async function inCache<Kind extends Photo>(photo: Kind): Promise<Kind> {
  const uri = `${cacheFolder()}${uuid()}.jpg`
  await writeFile(uri, '')
  return { ...photo, uri }
}

/** Returns a copy of the photo, as phones do. */
export const pickPhoto = async (): Promise<Photo | null> => phone.chosenPhoto && inCache(phone.chosenPhoto)

export async function cropPhoto(uri: string, cut: Cut): Promise<Photo & { base64?: string }> {
  phone.cuts.push(cut)
  return inCache({ uri, ...cut.size, base64: phone.photoData })
}
