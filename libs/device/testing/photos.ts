import type { Photo } from '../src/camera'
import type { Cut } from '../src/photos'
import { phone } from './phone'

export type { Cut }

export const pickPhoto = async (): Promise<Photo | null> => phone.chosenPhoto

export async function cutPhoto(uri: string, cut: Cut): Promise<Photo & { base64?: string }> {
  phone.cuts.push(cut)
  return { uri: `${uri}#cut`, ...cut.size, base64: phone.photoData }
}
