import { ScalableText } from '@widgets/ScalableText'
import { Animated, StyleSheet } from 'react-native'
import { fontOf } from '../look/fontOf'
import type { EventPageProps } from './EventCmpProps'

type StickyTitleProps = EventPageProps & {
  scrollOffset: Animated.Value
  /** distance from the top of the page to just above the end of its title; undefined until it is measured */
  titleEnd?: number
}

/** Shows the title at the top of the screen when the page's own title has almost scrolled away. */
export function StickyTitle({
  event,
  colours,
  textStyles,
  imageTopInset = 0,
  topInset = imageTopInset,
  scrollOffset,
  titleEnd,
}: StickyTitleProps) {
  const end = Math.max(1, (titleEnd ?? 0) - topInset)
  const opacity =
    titleEnd === undefined
      ? 0
      : scrollOffset.interpolate({ inputRange: [Math.max(0, end - 40), end], outputRange: [0, 1], extrapolate: 'clamp' })
  return (
    <Animated.View aria-hidden style={[styles.bar, { paddingTop: topInset, backgroundColor: colours.canvas, opacity }]}>
      <ScalableText
        numberOfLines={1}
        maxFontSizeMultiplier={1.3}
        style={[styles.title, fontOf(textStyles.cardTitle), { color: colours.primaryText }]}
      >
        {event.title}
      </ScalableText>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 64,
    borderBottomWidth: 1,
    borderColor: 'rgba(128, 128, 128, 0.2)',
    pointerEvents: 'none',
  },
  title: { fontSize: 16, lineHeight: 24, paddingVertical: 10, textAlign: 'center' },
})
