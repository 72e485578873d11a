import { useEffect, useState } from 'react'
import { Animated, Easing, useWindowDimensions } from 'react-native'
import { animateTo } from './animateTo'
import { useReducedMotion } from './useReducedMotion'

/**
 * How a sheet comes and goes. `slideAnim` is its way down from where it stands, `fadeAnim` the opacity of what lies behind it.
 * While it is not `mounted` there is nothing to draw; it stays until it has gone.
 */
export function useSheetAnimation(visible: boolean) {
  const { height } = useWindowDimensions()
  const isReduced = useReducedMotion()
  const [mounted, setMounted] = useState(visible)
  const [slideAnim] = useState(() => new Animated.Value(visible ? 0 : height))
  const [fadeAnim] = useState(() => new Animated.Value(visible ? 1 : 0))
  if (visible && !mounted) setMounted(true)

  useEffect(() => {
    // a sheet that does not slide stands in its place from the start
    if (!mounted || isReduced) slideAnim.setValue(isReduced ? 0 : height)
    if (!mounted) return

    const duration = isReduced ? 150 : visible ? 260 : 220
    const ease = visible ? Easing.out : Easing.in
    const running = Animated.parallel([
      animateTo(fadeAnim, visible ? 1 : 0, duration, ease(Easing.quad)),
      animateTo(slideAnim, visible || isReduced ? 0 : height, duration, ease(Easing.cubic)),
    ])
    running.start(({ finished }) => {
      if (finished && !visible) setMounted(false)
    })
    return () => running.stop()
  }, [visible, mounted, height, isReduced, slideAnim, fadeAnim])

  return { mounted, slideAnim, fadeAnim }
}
