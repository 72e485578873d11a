import { type PropsWithChildren, useEffect, useState } from 'react'
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native'
import { animateTo } from './animateTo'
import { useReducedMotion } from './useReducedMotion'

export type PulsingProps = PropsWithChildren<{
  /** duration of one direction */
  ms: number
  scale: [from: number, to: number]
  opacity?: [from: number, to: number]
  style?: StyleProp<ViewStyle>
}>

/** Animates scale and opacity back and forth. Static if the guest prefers reduced motion. */
export function Pulsing({ ms, scale, opacity = [1, 1], style, children }: PulsingProps) {
  const isReduced = useReducedMotion()
  const [swing] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (isReduced) return
    const ease = Easing.inOut(Easing.quad)
    const swinging = Animated.loop(Animated.sequence([animateTo(swing, 1, ms, ease), animateTo(swing, 0, ms, ease)]))
    swinging.start()
    return () => swinging.stop()
  }, [isReduced, ms, swing])

  const between = (outputRange: number[]) => swing.interpolate({ inputRange: [0, 1], outputRange })
  const look = isReduced ? undefined : { opacity: between(opacity), transform: [{ scale: between(scale) }] }
  return <Animated.View style={[style, look]}>{children}</Animated.View>
}
