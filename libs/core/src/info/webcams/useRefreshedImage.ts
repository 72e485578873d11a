import { prefetchImages } from '@widgets/prefetchImages'
import { whileForeground } from '@widgets/whileForeground'
import { useEffect, useState } from 'react'
import { getTimestampedUrl } from './webcamAddresses'

const STAGGER_MS = 3000

/**
 * A camera's picture, anew in each interval and when the guest is back. The cards of a list take turns, so that they do not all load in one
 * moment.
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
