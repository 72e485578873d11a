import { isWebUrl } from '@widgets/isWebUrl'

export type WebcamUrlType = 'hdrelay' | 'youtube' | 'embeddable' | 'hls' | 'image'

const isM3u8Url = (url: string) => /^[^?]*\.m3u8(\?|$)/i.test(url)

/** Checked before ".m3u8": streams of these services only play in the service's own player. */
const services: [pattern: RegExp, type: WebcamUrlType][] = [
  [/hdrelay/i, 'hdrelay'],
  [/youtube\.com|youtu\.be/i, 'youtube'],
  [/vimeo\.com|livestream\.com|wowza|pixellot\.tv/i, 'embeddable'],
]

const imagePattern = /^[^?]*\.(jpe?g|png|gif|webp|bmp|svg)(\?|$)/i

/** Decides which player a webcam's URL needs. Invalid URLs count as images: that player shows an error for them. */
export function detectUrlType(url: string): WebcamUrlType {
  const type = services.find(([pattern]) => pattern.test(url))?.[1]
  if (type) return type
  if (isM3u8Url(url)) return 'hls'
  return !isWebUrl(url) || imagePattern.test(url) ? 'image' : 'embeddable'
}

/** Returns "cam-5" for "hdrelay.cam-5", which is how the platform identifies cameras of that service. Returns URLs unchanged. */
export const extractCameraId = (url: string) => url.replace(/^hdrelay\./i, '')
