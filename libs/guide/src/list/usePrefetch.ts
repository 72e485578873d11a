import { useEffect } from 'react'
import { primaryImageUrl } from '../images/getImageUrl'
import { prefetchCachedImages } from '../images/imageCache'
import { getWebcamExtension } from '../popup/webcam'
import type { TipboardPoi } from '../records/TipboardPoi'

const prefetchCount = 12
const settleDelayMs = 1000

/** Loads the large images of the first places for the popup, when the list has not changed for a moment. */
export function usePrefetch(pois: TipboardPoi[]) {
  useEffect(() => {
    const images = pois
      .slice(0, prefetchCount)
      .map((poi) => (getWebcamExtension(poi) ? '' : primaryImageUrl(poi.images, { cropOverride: '800x400' })))
    const timer = setTimeout(() => prefetchCachedImages(images), settleDelayMs)
    return () => clearTimeout(timer)
  }, [pois])
}
