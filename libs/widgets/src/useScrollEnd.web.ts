import { useEffect, useEffectEvent, useRef } from 'react'
import type { useScrollEnd as NativeUseScrollEnd } from './useScrollEnd'

/** Browsers report only the scroll steps: without one for this long, scrolling has stopped. */
const scrollEndDelayMs = 120

export const useScrollEnd: typeof NativeUseScrollEnd = ({ onRelease, onScrollEnd }) => {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])
  const reportEnd = useEffectEvent(onScrollEnd)

  return {
    onScroll(event) {
      if (!timer.current) onRelease?.()
      clearTimeout(timer.current)
      timer.current = setTimeout(() => {
        timer.current = undefined
        reportEnd(event)
      }, scrollEndDelayMs)
    },
  }
}
