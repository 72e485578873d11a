import { IMAGE_BASE_URL } from '@core/points/poi'
import { isWebAddress } from '@widgets/isWebAddress'

/** The service names pictures by their paths on the image service, and some by whole addresses. */
export const getImageUrl = (image?: { src?: string }): string | undefined =>
  image?.src && (isWebAddress(image.src) ? image.src : IMAGE_BASE_URL + image.src)
