import { useEffect, useEffectEvent, useRef } from 'react'
import type { useScrollEnd as onPhones } from './useScrollEnd'

/** Browsers report only the scroll steps: without one for this long, scrolling has stopped. */
const stillness = 120

export const useScrollEnd: typeof onPhones = ({ onGlide, onRest }) => {
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(rest.current), [])
  const comeToRest = useEffectEvent(onRest)

  return {
    onScroll(event) {
      if (!rest.current) onGlide?.()
      clearTimeout(rest.current)
      rest.current = setTimeout(() => {
        rest.current = undefined
        comeToRest(event)
      }, stillness)
    },
  }
}
