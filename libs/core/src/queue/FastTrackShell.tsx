import { useZuComponents } from '@core/brand/components'
import { animateTo } from '@widgets/animateTo'
import { Hills } from '@widgets/Hills'
import { PressableScale } from '@widgets/PressableScale'
import { useReducedMotion } from '@widgets/useReducedMotion'
import { type PropsWithChildren, useEffect, useState } from 'react'
import { Animated, Easing, View } from 'react-native'
import { ActiveBanner } from './ActiveBanner'

type FastTrackShellProps = PropsWithChildren<{
  colours: { cardBackground?: string; accentBackground?: string }
  onLogoPress?: () => void
  /** the guest has an active session or a reservation: shows a banner and an animation */
  active?: boolean
  testID?: string
}>

/** The frame of the home card, with the emblem on the left. */
export function FastTrackShell({ colours, onLogoPress, active = false, testID, children }: FastTrackShellProps) {
  const Logo = useZuComponents('FastTrackLogo')
  const sweep = useSweep(active)
  const emblem = <Animated.View style={active && shakeStyle(sweep)}>{Logo && <Logo size={74} />}</Animated.View>
  const strip = { width: 120, backgroundColor: colours.accentBackground }
  const stripClasses = 'absolute inset-y-0 left-0 items-center justify-center rounded-r-[28px]'
  return (
    <View testID={testID} className="overflow-hidden" style={{ minHeight: active ? 156 : 126, backgroundColor: colours.cardBackground }}>
      <Hills colour="#FFFFFF" height={70} opacity={0.07} />
      {active && <ActiveBanner sweep={sweep} />}
      {children}
      {onLogoPress ? (
        <PressableScale
          accessibilityRole="button"
          accessibilityLabel="Rize Zurir Store"
          onPress={onLogoPress}
          className={stripClasses}
          style={strip}
        >
          {emblem}
        </PressableScale>
      ) : (
        <View className={stripClasses} style={strip}>
          {emblem}
        </View>
      )}
    </View>
  )
}

/** Runs from 0 to 1 in one second, every eight seconds, and stays at 1 in between. */
function useSweep(isRunning: boolean) {
  const isReduced = useReducedMotion()
  // created with 0, because Animated.loop resets the value to its initial one in each round
  const [sweep] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (!isRunning || isReduced) return sweep.setValue(1)
    const animation = Animated.loop(Animated.sequence([animateTo(sweep, 1, 1000, Easing.linear), Animated.delay(7000)]))
    sweep.setValue(0)
    animation.start()
    return () => animation.stop()
  }, [isRunning, isReduced, sweep])
  return sweep
}

const steps = Array.from({ length: 41 }, (_, index) => index / 40)

/** Shakes the emblem with decreasing strength, until `sweep` reaches 1. */
function shakeStyle(sweep: Animated.Value) {
  const interpolated = (at: (step: number) => number) => sweep.interpolate({ inputRange: steps, outputRange: steps.map(at) })
  const swing = (step: number) => Math.sin(38 * step) * (1 - step)
  const turn = steps.map((step) => `${4 * swing(step)}deg`)
  return {
    transform: [
      { translateX: interpolated((step) => 2.5 * swing(step)) },
      { translateY: interpolated((step) => 2 * Math.cos(32 * step) * (1 - step)) },
      { rotate: sweep.interpolate({ inputRange: steps, outputRange: turn }) },
      { scale: interpolated((step) => 1 + 0.08 * (1 - step)) },
    ],
  }
}
