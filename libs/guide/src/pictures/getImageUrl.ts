import { isWebAddress } from '@widgets/isWebAddress'
import type { TipboardImage } from '../records/TipboardPoi'

type AddressOptions = { cdnBase?: string; cropOverride?: string }

/** The service that sends each picture in the size that is asked for. One setting of the build names it for the whole app. */
const defaultCdnBase = process.env.EXPO_PUBLIC_IMAGE_URL ?? ''

/** Empty where there is no picture. */
export function getImageUrl(image?: TipboardImage, { cdnBase = defaultCdnBase, cropOverride }: AddressOptions = {}): string {
  if (!image?.src) return ''
  const { src, crop = '' } = image
  if (isWebAddress(src)) return src
  const form = (cropOverride ?? crop).trim().replace(/^\/+|\/+$/g, '')
  return `${cdnBase.replace(/\/$/, '')}/unsafe${form && `/${form}`}${src.startsWith('/') ? '' : '/'}${src}`
}

/** The picture that shows a place best. */
export function pickPrimaryImage(images: TipboardImage[] = []): TipboardImage | undefined {
  const firstOfEach = ['MAIN', 'STICKER', 'THUMBNAIL'].map((kind) => images.find(({ type }) => type === kind))
  return firstOfEach.find((image) => image?.src) ?? images.find(({ src }) => src)
}

export const pickIcon = (images: TipboardImage[] = []) => images.find(({ type }) => type === 'ICON')

export const primaryImageUrl = (images?: TipboardImage[], options?: AddressOptions) => getImageUrl(pickPrimaryImage(images), options)

export const iconUrl = (images?: TipboardImage[], options?: AddressOptions) => getImageUrl(pickIcon(images), options)
