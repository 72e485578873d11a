/*
 * Draws the floating row of tab buttons and, if asked, a round plus button over its middle. The
 * caller passes finished buttons and colours, so nothing here knows about routes. The plus is a
 * sibling of the bar rather than its child, and both take the same bottom offset and slide style,
 * so that they move as one.
 */
import { BAR_HEIGHT, useFloatingBarBottom, useTabBarAnimatedStyle } from '@core/ui/tabs/tabBarVisibility'
import type { ReactElement } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { backdropBlur, type useFloatingBarColours } from './floatingBarColours'
import { PlusButton } from './PlusButton'

type FloatingBarProps = {
  buttons: ReactElement[]
  /** the plus button, in the middle of the bar and partly above it */
  plus?: { isOpen: boolean; onPress: () => void }
  colours: ReturnType<typeof useFloatingBarColours>
}

const PLUS_SIZE = 52
/**
 * FloatingMenu adds this overhang to its own offset, so a change here also moves the menu cards.
 */
export const PLUS_ABOVE_BAR = 10.4

export function FloatingBar({ buttons, plus, colours }: FloatingBarProps) {
  const slideStyle = useTabBarAnimatedStyle()
  const bottom = useFloatingBarBottom()
  // An odd button goes to the left: 5 buttons give 3 and 2. Both halves have equal flex, so the 60
  // wide gap for the plus stays in the centre.
  const half = Math.ceil(buttons.length / 2)
  return (
    <>
      <Animated.View style={[styles.bar, { bottom, backgroundColor: colours.surface, borderColor: colours.border }, slideStyle]}>
        {plus ? (
          <>
            <View className="flex-1 flex-row">{buttons.slice(0, half)}</View>
            <View style={{ width: 60 }} />
            <View className="flex-1 flex-row">{buttons.slice(half)}</View>
          </>
        ) : (
          buttons
        )}
      </Animated.View>
      {plus && (
        <Animated.View style={[styles.plus, { bottom: bottom + BAR_HEIGHT - PLUS_SIZE + PLUS_ABOVE_BAR }, slideStyle]}>
          <PlusButton {...plus} size={PLUS_SIZE} colours={colours} />
        </Animated.View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 12,
    right: 12,
    height: BAR_HEIGHT,
    flexDirection: 'row',
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 28,
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.08), 0 12px 32px rgba(0, 0, 0, 0.16)',
    ...backdropBlur,
  },
  plus: { position: 'absolute', alignSelf: 'center' },
})
