import { useReducedMotion } from '@widgets/useReducedMotion'
import { useLayoutEffect, useRef } from 'react'
import { View } from 'react-native'
import type { ScreenTransitionProps } from './ScreenTransition'

const fromRight = { transform: 'translateX(48px)' }

/**
 * Start of the enter animation. Screens slide in, because the stack hides the screen below: a fade would start from an empty page. Only
 * guests who prefer reduced motion get the fade.
 */
const startKeyframes: Record<string, Keyframe> = {
  default: fromRight,
  slide_from_right: fromRight,
  slide_from_left: { transform: 'translateX(-48px)' },
  slide_from_bottom: { transform: 'translateY(100%)' },
}

export function ScreenTransition({ options: { animation = 'default' }, route, navigation, children }: ScreenTransitionProps) {
  const screen = useRef<View>(null)
  const isReduced = useReducedMotion()

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, when the screen opens
  useLayoutEffect(() => {
    const startKeyframe = isReduced ? { opacity: 0 } : startKeyframes[animation]
    const isFirst = navigation.getState().routes[0]?.key === route.key
    const element = screen.current as unknown as HTMLElement
    if (startKeyframe && !isFirst)
      element.animate([startKeyframe, {}], { duration: isReduced ? 150 : 260, easing: 'cubic-bezier(0.2, 0.8, 0.2, 1)' })
  }, [])
  return (
    <View ref={screen} style={{ flex: 1 }}>
      {children}
    </View>
  )
}
