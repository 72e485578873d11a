import { cssInterop } from 'nativewind'
import { type ReactNode, useState } from 'react'
import { Animated, Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native'
import { animateTo } from './animateTo'
import { useReducedMotion } from './useReducedMotion'

const AnimatedPressable = Animated.createAnimatedComponent(Pressable)
cssInterop(AnimatedPressable, { className: 'style' })

/** Its state is given by `aria-…`: browsers know no `accessibilityState`. */
export type PressableScaleProps = Omit<PressableProps, 'style' | 'children' | 'accessibilityState'> & {
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  /** large cards fade less: 0.9 */
  pressedOpacity?: number
}

/** Answers a press at once: it fades and shrinks a little under the finger. */
export function PressableScale({ style, children, pressedOpacity = 0.7, onPressIn, onPressOut, ...props }: PressableScaleProps) {
  const isReduced = useReducedMotion()
  const [pressed] = useState(() => new Animated.Value(0))
  const between = (rest: number, end: number) => pressed.interpolate({ inputRange: [0, 1], outputRange: [rest, end] })
  const feedback = { opacity: between(1, pressedOpacity), transform: [{ scale: between(1, isReduced ? 1 : 0.98) }] }

  return (
    <AnimatedPressable
      {...props}
      // what cannot be pressed is often paler, by an opacity of its own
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
