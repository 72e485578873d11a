import type { HeroCarouselSettings } from '@core/brand/brand'
import { Animated, type LayoutRectangle, View } from 'react-native'

type HeroStripProps = {
  /** draws one copy */
  Drawing: NonNullable<HeroCarouselSettings['SvgHeader']>
  copyWidth: number
  /** told when a copy is drawn, and in a window that changes */
  onCopy: (drawn: LayoutRectangle) => void
  bottom?: number
  slides: number
  slideWidth: number
  /** how far the slides have moved */
  offset: Animated.Value
}

/** The strip along the foot of the slides. It moves with them: two slides stand on each copy, on its left and its right end. */
export function HeroStrip({ Drawing, copyWidth, onCopy, bottom = 0, slides, slideWidth, offset }: HeroStripProps) {
  const toRightEnd = Math.max(copyWidth - slideWidth, 0)
  const pages = Array.from({ length: slides }, (_, page) => page)
  const copies = pages.slice(0, Math.ceil((slides + 1) / 2))
  const follows = toRightEnd > 0 && slides > 1
  const translateX = follows
    ? offset.interpolate({
        inputRange: pages.map((page) => page * slideWidth),
        outputRange: pages.map((page) => -Math.floor(page / 2) * copyWidth - (page % 2) * toRightEnd),
        extrapolate: 'clamp',
      })
    : 0

  return (
    <Animated.View
      style={{ position: 'absolute', left: 0, bottom, flexDirection: 'row', pointerEvents: 'none', transform: [{ translateX }] }}
    >
      {copies.map((copy) => (
        <View key={copy} onLayout={copy === 0 ? ({ nativeEvent }) => onCopy(nativeEvent.layout) : undefined}>
          <Drawing />
        </View>
      ))}
    </Animated.View>
  )
}
