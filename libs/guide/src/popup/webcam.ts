/*
 * Reads the webcam of a place from its extensions and derives the type and still image from the
 * URL. The extension's value is not trusted to have the right shape, so each field is checked
 * before use.
 */
import type { TipboardPoi } from '../records/TipboardPoi'

export const WEBCAM_EXTENSION_ID = 'webcamExtension'

type WebcamType = 'hls' | 'youtube' | 'image' | 'iframe'

export type PoiWebcam = { url: string; thumbnailUrl?: string; type: WebcamType }

/**
 * The first match wins, and the endings may be followed by a query or fragment. So "cam.jpg?t=5"
 * is an image, while "cam.jpgx" matches nothing and falls back to "iframe".
 */
const typePatterns: [pattern: RegExp, type: WebcamType][] = [
  [/\.m3u8([?#]|$)/i, 'hls'],
  [/youtube\.com\/(watch|embed)|youtu\.be\//i, 'youtube'],
  [/\.(jpe?g|png|gif|webp|bmp)([?#]|$)/i, 'image'],
]

export const detectWebcamType = (url: string): WebcamType => typePatterns.find(([pattern]) => pattern.test(url))?.[1] ?? 'iframe'

const stringOr = <Other>(value: unknown, other: Other) => (typeof value === 'string' ? value : other)

export function getWebcamExtension({ extensions }: TipboardPoi): PoiWebcam | null {
  // Only the first extension with this id counts. A missing one becomes an empty object, which
  // then fails the URL check below.
  const value: { url?: unknown; thumbnailUrl?: unknown } = extensions?.find(({ id }) => id === WEBCAM_EXTENSION_ID)?.value ?? {}
  const url = stringOr(value.url, '')
  // A thumbnail that is not a string is dropped, but the webcam is kept.
  return url ? { url, thumbnailUrl: stringOr(value.thumbnailUrl, undefined), type: detectWebcamType(url) } : null
}

/**
 * An image webcam serves as its own still. Other types without a thumbnail have none.
 */
export const webcamThumbnailUrl = ({ thumbnailUrl, type, url }: PoiWebcam): string | null => thumbnailUrl || (type === 'image' ? url : null)

/** The guide does not use this. It is for host apps that embed the video in a page of their own. */
export function toYoutubeEmbedUrl(url: string): string {
  // The id ends at the first character that is not a letter, digit, underscore or hyphen, so a
  // short link with the path "/abc-1?t=5" gives "abc-1".
  const [, id] = url.match(/youtu\.be\/([\w-]+)/) ?? url.match(/youtube\.com\/watch\?v=([\w-]+)/) ?? []
  // Browsers generally block autoplay with sound, hence the muting. A URL that fits neither
  // pattern, such as one already in embed form, comes back unchanged.
  return id ? `https://www.youtube.com/embed/${id}?autoplay=1&mute=1&playsinline=1` : url
}
