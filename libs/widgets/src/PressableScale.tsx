import { cssInterop } from 'nativewind'
import { type KeyboardEvent, type ReactNode, useState } from 'react'
import { Animated, Platform, Pressable, type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native'
import { animateTo } from './animateTo'
import { useReducedMotion } from './useReducedMotion'

const AnimatedPressable = Animated.createAnimatedComponent(Pressable)
cssInterop(AnimatedPressable, { className: 'style' })

type PressableScaleProps = Omit<PressableProps, 'style' | 'children'> & {
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  /** large cards fade less: 0.9 */
  pressedOpacity?: number
}

/** Browsers tell of tabs and options that they are selected, of one among several buttons that it is the current one. */
function selectedOnWeb({
  accessibilityRole,
  accessibilityState,
  'aria-selected': selected = accessibilityState?.selected,
}: PressableProps) {
  if (Platform.OS !== 'web' || accessibilityRole !== 'button' || selected === undefined) return undefined
  return { 'aria-selected': undefined, 'aria-current': selected }
}

const chosenBySpace = ['checkbox', 'radio', 'switch', 'tab']

/** In a browser the space bar presses buttons alone. Elsewhere it would scroll the page away under the guest. */
function spaceOnWeb({ accessibilityRole = 'none', disabled }: PressableProps) {
  if (Platform.OS !== 'web' || disabled || !chosenBySpace.includes(accessibilityRole)) return undefined
  return {
    onKeyDown(event: KeyboardEvent<HTMLElement>) {
      if (event.key !== ' ') return
      event.preventDefault()
      event.currentTarget.click()
    },
  }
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
      {...selectedOnWeb(props)}
      {...spaceOnWeb(props)}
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
      {Platform.OS === 'web' && props.hitSlop && <Slop around={props.hitSlop} />}
      {children}
    </AnimatedPressable>
  )
}

/** Browsers know no touch area beyond an element, but one that juts out of it counts as a part of it. */
function Slop({ around }: { around: NonNullable<PressableProps['hitSlop']> }) {
  const {
    top = 0,
    right = 0,
    bottom = 0,
    left = 0,
  } = typeof around === 'number' ? { top: around, right: around, bottom: around, left: around } : around
  return <View style={{ position: 'absolute', top: -top, right: -right, bottom: -bottom, left: -left }} />
}
