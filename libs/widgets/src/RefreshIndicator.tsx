import { ArrowClockwiseIcon } from 'phosphor-react-native/src/icons/ArrowClockwise'
import { Animated, StyleSheet, View } from 'react-native'
import { Loader } from './Loader'
import { PressableScale, type PressableScaleProps } from './PressableScale'

/** The `pullDistance` at which the indicator is fully visible. */
export const REVEAL_DISTANCE = 72
const SIZE = 44

type RefreshIndicatorProps = {
  /** moves the indicator into view: from 0 (hidden) to `REVEAL_DISTANCE` */
  pullDistance: Pick<Animated.Value, 'interpolate'>
  /** height of the status bar */
  top?: number
  refreshing: boolean
  colour: string
  /** props that make it a button */
  button?: PressableScaleProps
}

/** The indicator for pull to refresh. It has a background of its own, because it appears over images of any colour. */
export function RefreshIndicator({ pullDistance, top = 0, refreshing, colour, button }: RefreshIndicatorProps) {
  const pullStyle = {
    opacity: pullDistance.interpolate({
      inputRange: [0, REVEAL_DISTANCE / 2, REVEAL_DISTANCE],
      outputRange: [0, 0.4, 1],
      extrapolate: 'clamp',
    }),
    transform: [
      { translateY: pullDistance.interpolate({ inputRange: [0, REVEAL_DISTANCE], outputRange: [-SIZE, REVEAL_DISTANCE - SIZE] }) },
    ],
  }
  const icon = refreshing ? <Loader colour={colour} size={24} /> : <ArrowClockwiseIcon size={24} color={colour} />
  return (
    <Animated.View style={[styles.indicator, { top: top + 8, pointerEvents: button ? 'auto' : 'none' }, pullStyle]}>
      {button ? (
        <PressableScale accessibilityRole="button" accessibilityLabel="Refresh" aria-busy={refreshing} {...button} style={styles.disc}>
          {icon}
        </PressableScale>
      ) : (
        <View style={styles.disc}>{icon}</View>
      )}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  indicator: { position: 'absolute', alignSelf: 'center' },
  disc: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.08), 0 4px 16px rgba(0, 0, 0, 0.16)',
  },
})
