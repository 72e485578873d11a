import { cssInterop } from 'nativewind'
import { type ReactNode, useState } from 'react'
import { Animated, type PressableProps, type StyleProp, type ViewStyle } from 'react-native'
import { animateTo } from './animateTo'
import { Pressable } from './Pressable'
import { useReducedMotion } from './useReducedMotion'

const AnimatedPressable = Animated.createAnimatedComponent(Pressable)
cssInterop(AnimatedPressable, { className: 'style' })

/** Set its state with `aria-…` props: browsers ignore `accessibilityState`. */
export type PressableScaleProps = Omit<PressableProps, 'style' | 'children' | 'accessibilityState'> & {
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  /** use 0.9 for large cards */
  pressedOpacity?: number
}

/** Fades and shrinks slightly while pressed. */
export function PressableScale({ style, children, pressedOpacity = 0.7, onPressIn, onPressOut, ...props }: PressableScaleProps) {
  const isReduced = useReducedMotion()
  const [pressed] = useState(() => new Animated.Value(0))
  const interpolate = (rest: number, end: number) => pressed.interpolate({ inputRange: [0, 1], outputRange: [rest, end] })
  const feedback = { opacity: interpolate(1, pressedOpacity), transform: [{ scale: interpolate(1, isReduced ? 1 : 0.98) }] }

  return (
    <AnimatedPressable
      {...props}
      // disabled buttons often have an opacity of their own
      style={props.disabled ? style : [style, feedback]}
      onPressIn={(event) => {
        animateTo(pressed, 1, 90).start()
        onPressIn?.(event)
      }}
      onPressOut={(event) => {
        animateTo(pressed, 0, 140).start()
        onPressOut?.(event)
      }}
    >
      {children}
    </AnimatedPressable>
  )
}
