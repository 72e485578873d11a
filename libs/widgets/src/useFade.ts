import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import { animateTo } from './animateTo'
import { useReducedMotion } from './useReducedMotion'

/** Fades a view in when it opens, and keeps it rendered until it has faded out. */
export function useFade(isOpen: boolean, { inMs = 200, outMs = 150 } = {}) {
  const isReduced = useReducedMotion()
  const [opacity] = useState(() => new Animated.Value(0))
  const [isRendered, setRendered] = useState(isOpen)
  if (isOpen && !isRendered) setRendered(true)

  useEffect(() => {
    const fade = animateTo(opacity, isOpen ? 1 : 0, isOpen && !isReduced ? inMs : Math.min(outMs, 150))
    fade.start(({ finished }) => {
      if (finished && !isOpen) setRendered(false)
    })
    return () => fade.stop()
  }, [isOpen, isReduced, inMs, outMs, opacity])

  return { isRendered, opacity }
}
