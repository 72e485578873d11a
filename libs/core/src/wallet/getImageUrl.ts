import { IMAGE_BASE_URL } from '@core/points/poi'
import { isWebUrl } from '@widgets/isWebUrl'

/** The service sends full URLs, or paths on the image service. */
export const getImageUrl = (image?: { src?: string }): string | undefined =>
  image?.src && (isWebUrl(image.src) ? image.src : IMAGE_BASE_URL + image.src)
