import type { WebcamPoi } from '@core/points/webcams'

const text = (value: unknown) => (typeof value === 'string' ? value : '')

/** The URLs of a webcam's stream and still image, or empty strings. */
export function getWebcamDetail({ details }: Pick<WebcamPoi, 'details'>) {
  const value = details?.find(({ id }) => id === 'webcamExtension')?.value as { url?: unknown; thumbnailUrl?: unknown } | undefined
  return { url: text(value?.url), thumbnailUrl: text(value?.thumbnailUrl) }
}

export function getWebcamImageUrl(poi: Pick<WebcamPoi, 'details'>): string {
  const { url, thumbnailUrl } = getWebcamDetail(poi)
  return thumbnailUrl || url
}

export function getWebcamStreamUrl(poi: Pick<WebcamPoi, 'details'>): string {
  const { url, thumbnailUrl } = getWebcamDetail(poi)
  return url || thumbnailUrl
}

/** Adds the time, rounded down to a multiple of `slotMs`. Until the next one, the image keeps its URL and comes from the cache. */
export function getTimestampedUrl(url: string, slotMs = 30_000): string {
  if (!url) return ''
  const slot = Math.floor(Date.now() / slotMs) * slotMs
  return `${url}${url.includes('?') ? '&' : '?'}_=${slot}`
}
