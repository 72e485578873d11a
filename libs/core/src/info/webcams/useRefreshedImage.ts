import { prefetchImages } from '@widgets/prefetchImages'
import { whileForeground } from '@widgets/whileForeground'
import { useEffect, useState } from 'react'
import { getTimestampedUrl } from './webcamAddresses'

const STAGGER_MS = 3000

/**
 * The URL of a webcam's image, which is updated regularly and when the guest returns to the app. The cards of a list update one after the
 * other, so that their images do not all load at the same time.
 */
export function useRefreshedImage(imageUrl: string, interval: number, cardIndex: number, isPaused: boolean): string {
  const [shown, setShown] = useState(() => getTimestampedUrl(imageUrl))
  useEffect(() => {
    if (!imageUrl || isPaused) return
    const renew = () => setShown(getTimestampedUrl(imageUrl))
    return whileForeground((isBack) => {
      let each: ReturnType<typeof setInterval>
      let ahead: ReturnType<typeof setTimeout>
      const first = setTimeout(
        () => {
          renew()
          each = setInterval(renew, interval)
          ahead = setTimeout(() => prefetchImages([getTimestampedUrl(imageUrl)]), Math.max(interval - 5000, interval / 2))
        },
        (isBack ? 0 : interval) + cardIndex * STAGGER_MS,
      )
      return () => {
        clearTimeout(first)
        clearInterval(each)
        clearTimeout(ahead)
      }
    })
  }, [imageUrl, interval, cardIndex, isPaused])
  return shown
}
