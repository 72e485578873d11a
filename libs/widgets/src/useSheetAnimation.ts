import { useEffect, useState } from 'react'
import { Animated, Easing, useWindowDimensions } from 'react-native'
import { animateTo } from './animateTo'
import { useReducedMotion } from './useReducedMotion'

/**
 * The opening and closing animation of a sheet. `slideAnim` is its distance from the open position, `fadeAnim` the opacity of the backdrop.
 * Render the sheet while it is `mounted`, which includes the closing animation.
 */
export function useSheetAnimation(visible: boolean) {
  const { height } = useWindowDimensions()
  const isReduced = useReducedMotion()
  const [mounted, setMounted] = useState(visible)
  const [slideAnim] = useState(() => new Animated.Value(visible ? 0 : height))
  const [fadeAnim] = useState(() => new Animated.Value(visible ? 1 : 0))
  if (visible && !mounted) setMounted(true)

  useEffect(() => {
    // with reduced motion the sheet fades in place
    if (!mounted || isReduced) slideAnim.setValue(isReduced ? 0 : height)
    if (!mounted) return

    const duration = isReduced ? 150 : visible ? 260 : 220
    const ease = visible ? Easing.out : Easing.in
    const animation = Animated.parallel([
      animateTo(fadeAnim, visible ? 1 : 0, duration, ease(Easing.quad)),
      animateTo(slideAnim, visible || isReduced ? 0 : height, duration, ease(Easing.cubic)),
    ])
    animation.start(({ finished }) => {
      if (finished && !visible) setMounted(false)
    })
    return () => animation.stop()
  }, [visible, mounted, height, isReduced, slideAnim, fadeAnim])

  return { mounted, slideAnim, fadeAnim }
}
