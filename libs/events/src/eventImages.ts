import type { EventWithSchedules } from './EventWithSchedules'

const service = `${process.env.EXPO_PUBLIC_IMAGE_URL}/unsafe`

/** Add the `src` of an image to this for its URL in full size. */
export const IMAGE_BASE_URL = `${service}/origxorig`

export const MAIN_IMAGE_TYPE = 'MAIN'

export type EventImage = NonNullable<EventWithSchedules['images']>[number]
type WithImages = Pick<EventWithSchedules, 'images'>

/** The images for guests. Others are icons, for example. */
export const mainImages = ({ images = [] }: WithImages): EventImage[] => images.filter(({ type }) => type === MAIN_IMAGE_TYPE)

export const resolveMainImage = (event: WithImages, { fallbackToFirst = false } = {}): EventImage | undefined =>
  mainImages(event)[0] ?? (fallbackToFirst ? event.images?.[0] : undefined)

/** The URL of an image in full size. */
export const fullSizeImageUrl = (image?: Pick<EventImage, 'src'>): string | undefined =>
  image?.src ? IMAGE_BASE_URL + image.src : undefined

/**
 * Applies the image's own `crop`, such as "0x0:10x10", and then resizes it. A width or height of 0 is derived from the other one. With
 * `smart`, the image service chooses which part to keep if the proportions differ.
 */
export function buildEventImageUrl(image?: EventImage, { width = 0, height = 0, smart = true } = {}): string | undefined {
  if (!image?.src) return undefined
  const transform = [image.crop, (width || height) && `${width}x${height}`, smart && 'smart']
  return `${[service, ...transform.filter(Boolean)].join('/')}${image.src}`
}

export const buildBannerImageUrl = (image?: EventImage): string | undefined =>
  image?.src && image.crop ? `${service}/${image.crop}${image.src}` : fullSizeImageUrl(image)
