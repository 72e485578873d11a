import { IMAGE_BASE_URL } from '@core/points/poi'
import { isWebAddress } from '@widgets/isWebAddress'

/** The service sends full URLs, or paths on the image service. */
export const getImageUrl = (image?: { src?: string }): string | undefined =>
  image?.src && (isWebAddress(image.src) ? image.src : IMAGE_BASE_URL + image.src)
