import { useEffect } from 'react'
import { primaryImageUrl } from '../pictures/getImageUrl'
import { prefetchCachedImages } from '../pictures/imageCache'
import { getWebcamExtension } from '../popup/webcam'
import type { TipboardPoi } from '../records/TipboardPoi'

const firstOnes = 12
const msSettled = 1000

/** Has the large pictures of the first places ready for the popup, once the order has settled. */
export function usePrefetch(pois: TipboardPoi[]) {
  useEffect(() => {
    const pictures = pois
      .slice(0, firstOnes)
      .map((poi) => (getWebcamExtension(poi) ? '' : primaryImageUrl(poi.images, { cropOverride: '800x400' })))
    const timer = setTimeout(() => prefetchCachedImages(pictures), msSettled)
    return () => clearTimeout(timer)
  }, [pois])
}
