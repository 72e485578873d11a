import { useLayoutEffect, useRef } from 'react'
import { View } from 'react-native'
import type { PulsingProps } from './Pulsing'
import { useReducedMotion } from './useReducedMotion'

/** Uses the Web Animations API, which keeps running while JavaScript is busy. */
export function Pulsing({
  ms,
  scale: [startScale, endScale],
  opacity: [startOpacity, endOpacity] = [1, 1],
  style,
  children,
}: PulsingProps) {
  const isReduced = useReducedMotion()
  const element = useRef<View>(null)
  useLayoutEffect(() => {
    if (isReduced) return
    const keyframes = [
      { transform: `scale(${startScale})`, opacity: startOpacity },
      { transform: `scale(${endScale})`, opacity: endOpacity },
    ]
    const timing = { duration: ms, iterations: Number.POSITIVE_INFINITY, direction: 'alternate', easing: 'ease-in-out' } as const
    const animation = (element.current as unknown as HTMLElement).animate(keyframes, timing)
    return () => animation.cancel()
  }, [isReduced, ms, startScale, endScale, startOpacity, endOpacity])

  return (
    <View ref={element} style={style}>
      {children}
    </View>
  )
}
