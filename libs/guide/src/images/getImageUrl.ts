import { isWebUrl } from '@widgets/isWebUrl'
import type { TipboardImage } from '../records/TipboardPoi'

type UrlOptions = { cdnBase?: string; cropOverride?: string }

/** The image service, which returns images in the requested size. The build sets it for the whole app. */
const defaultCdnBase = process.env.EXPO_PUBLIC_IMAGE_URL ?? ''

/** Returns an empty text if there is no image. */
export function getImageUrl(image?: TipboardImage, { cdnBase = defaultCdnBase, cropOverride }: UrlOptions = {}): string {
  if (!image?.src) return ''
  const { src, crop = '' } = image
  if (isWebUrl(src)) return src
  const transform = (cropOverride ?? crop).trim().replace(/^\/+|\/+$/g, '')
  // "unsafe" means that the URL has no signature
  return `${cdnBase.replace(/\/$/, '')}/unsafe${transform && `/${transform}`}${src.startsWith('/') ? '' : '/'}${src}`
}

/** The best image for a place: its main image, or else one of another type. */
export function pickPrimaryImage(images: TipboardImage[] = []): TipboardImage | undefined {
  const firstOfEach = ['MAIN', 'STICKER', 'THUMBNAIL'].map((kind) => images.find(({ type }) => type === kind))
  return firstOfEach.find((image) => image?.src) ?? images.find(({ src }) => src)
}

export const pickIcon = (images: TipboardImage[] = []) => images.find(({ type }) => type === 'ICON')

export const primaryImageUrl = (images?: TipboardImage[], options?: UrlOptions) => getImageUrl(pickPrimaryImage(images), options)

export const iconUrl = (images?: TipboardImage[], options?: UrlOptions) => getImageUrl(pickIcon(images), options)
