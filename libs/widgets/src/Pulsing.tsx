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
  const [progress] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (isReduced) return
    const ease = Easing.inOut(Easing.quad)
    const animation = Animated.loop(Animated.sequence([animateTo(progress, 1, ms, ease), animateTo(progress, 0, ms, ease)]))
    animation.start()
    return () => animation.stop()
  }, [isReduced, ms, progress])

  const interpolate = (outputRange: number[]) => progress.interpolate({ inputRange: [0, 1], outputRange })
  const animatedStyle = isReduced ? undefined : { opacity: interpolate(opacity), transform: [{ scale: interpolate(scale) }] }
  return <Animated.View style={[style, animatedStyle]}>{children}</Animated.View>
}
