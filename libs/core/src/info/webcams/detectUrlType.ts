import { isWebAddress } from '@widgets/isWebAddress'

export type WebcamUrlType = 'hdrelay' | 'youtube' | 'embeddable' | 'hls' | 'image'

const isM3u8Url = (address: string) => /^[^?]*\.m3u8(\?|$)/i.test(address)

/** The first that fits counts: a video service may well serve ".m3u8", but to its own player alone. */
const forms: [form: RegExp, type: WebcamUrlType][] = [
  [/hdrelay/i, 'hdrelay'],
  [/youtube\.com|youtu\.be/i, 'youtube'],
  [/vimeo\.com|livestream\.com|wowza|pixellot\.tv/i, 'embeddable'],
]

const picture = /^[^?]*\.(jpe?g|png|gif|webp|bmp|svg)(\?|$)/i

/** What can play a camera's address. */
export function detectUrlType(address: string): WebcamUrlType {
  const type = forms.find(([form]) => form.test(address))?.[1]
  if (type) return type
  if (isM3u8Url(address)) return 'hls'
  return !isWebAddress(address) || picture.test(address) ? 'image' : 'embeddable'
}

/** "cam-5" for "hdrelay.cam-5", which is how the platform names a camera of that service. Any other address stays as it is. */
export const extractCameraId = (address: string) => address.replace(/^hdrelay\./i, '')
