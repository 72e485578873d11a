import { type PropsWithChildren, useEffect, useState } from 'react'
import { Animated, Easing } from 'react-native'
import { animateTo } from './animateTo'
import { useReducedMotion } from './useReducedMotion'

/** Rotates its child endlessly, once every 1600 ms. */
export function Spinning({ children }: PropsWithChildren) {
  const isReduced = useReducedMotion()
  const [turn] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (isReduced) return
    const turning = Animated.loop(animateTo(turn, 1, 1600, Easing.linear))
    turning.start()
    return () => turning.stop()
  }, [isReduced, turn])

  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '-360deg'] })
  return <Animated.View style={{ transform: [{ rotate }] }}>{children}</Animated.View>
}
