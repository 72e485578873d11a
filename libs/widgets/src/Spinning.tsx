import { type PropsWithChildren, useEffect, useState } from 'react'
import { Animated, Easing } from 'react-native'
import { animateTo } from './animateTo'
import { useReducedMotion } from './useReducedMotion'

/** Rotates its child endlessly, once every 1600 ms. */
export function Spinning({ children }: PropsWithChildren) {
  const isReduced = useReducedMotion()
  const [rotation] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (isReduced) return
    const animation = Animated.loop(animateTo(rotation, 1, 1600, Easing.linear))
    animation.start()
    return () => animation.stop()
  }, [isReduced, rotation])

  const rotate = rotation.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '-360deg'] })
  return <Animated.View style={{ transform: [{ rotate }] }}>{children}</Animated.View>
}
