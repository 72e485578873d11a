import { isWebUrl } from '@widgets/isWebUrl'

export type WebcamUrlType = 'hdrelay' | 'youtube' | 'embeddable' | 'hls' | 'image'

const isM3u8Url = (address: string) => /^[^?]*\.m3u8(\?|$)/i.test(address)

/** Checked before ".m3u8": streams of these services only play in the service's own player. */
const services: [pattern: RegExp, type: WebcamUrlType][] = [
  [/hdrelay/i, 'hdrelay'],
  [/youtube\.com|youtu\.be/i, 'youtube'],
  [/vimeo\.com|livestream\.com|wowza|pixellot\.tv/i, 'embeddable'],
]

const imagePattern = /^[^?]*\.(jpe?g|png|gif|webp|bmp|svg)(\?|$)/i

/** Decides which player a webcam's URL needs. */
export function detectUrlType(address: string): WebcamUrlType {
  const type = services.find(([pattern]) => pattern.test(address))?.[1]
  if (type) return type
  if (isM3u8Url(address)) return 'hls'
  return !isWebUrl(address) || imagePattern.test(address) ? 'image' : 'embeddable'
}

/** Returns "cam-5" for "hdrelay.cam-5", which is how the platform identifies cameras of that service. Returns URLs unchanged. */
export const extractCameraId = (address: string) => address.replace(/^hdrelay\./i, '')
