import type { WebcamPoi } from '@core/points/webcams'

const text = (value: unknown) => (typeof value === 'string' ? value : '')

/** Where a camera's stream and its still picture are; empty where the platform does not say. */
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

/** Adds the time, rounded down to a slot: within one a camera's picture keeps its address and is not fetched again. */
export function getTimestampedUrl(url: string, slotMs = 30_000): string {
  if (!url) return ''
  const slot = Math.floor(Date.now() / slotMs) * slotMs
  return `${url}${url.includes('?') ? '&' : '?'}_=${slot}`
}
