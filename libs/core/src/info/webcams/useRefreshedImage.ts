import { prefetchImages } from '@widgets/prefetchImages'
import { whileForeground } from '@widgets/whileForeground'
import { useEffect, useState } from 'react'
import { getTimestampedUrl } from './webcamUrls'

const STAGGER_MS = 3000

/**
 * The URL of a webcam's image, which is updated regularly and when the guest returns to the app. The cards of a list update one after the
 * other, so that their images do not all load at the same time.
 */
export function useRefreshedImage(imageUrl: string, intervalMs: number, cardIndex: number, isPaused: boolean): string {
  const [timestampedUrl, setTimestampedUrl] = useState(() => getTimestampedUrl(imageUrl))
  useEffect(() => {
    if (!imageUrl || isPaused) return
    const refresh = () => setTimestampedUrl(getTimestampedUrl(imageUrl))
    return whileForeground((hasReturned) => {
      let refreshTimer: ReturnType<typeof setInterval>
      let prefetchTimer: ReturnType<typeof setTimeout>
      const firstTimer = setTimeout(
        () => {
          refresh()
          refreshTimer = setInterval(refresh, intervalMs)
          // once: loads the image of the next update a few seconds early
          prefetchTimer = setTimeout(() => prefetchImages([getTimestampedUrl(imageUrl)]), Math.max(intervalMs - 5000, intervalMs / 2))
        },
        (hasReturned ? 0 : intervalMs) + cardIndex * STAGGER_MS,
      )
      return () => {
        clearTimeout(firstTimer)
        clearInterval(refreshTimer)
        clearTimeout(prefetchTimer)
      }
    })
  }, [imageUrl, intervalMs, cardIndex, isPaused])
  return timestampedUrl
}
