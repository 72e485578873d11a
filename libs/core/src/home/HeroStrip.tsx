import type { HeroCarouselSettings } from '@core/brand/brand'
import { Animated, type LayoutRectangle, View } from 'react-native'

type HeroStripProps = {
  /** renders one copy */
  Drawing: NonNullable<HeroCarouselSettings['SvgHeader']>
  copyWidth: number
  /** called with the measured size of a copy, and again when it changes */
  onCopyLayout: (layout: LayoutRectangle) => void
  bottom?: number
  slides: number
  slideWidth: number
  /** scroll offset of the slides */
  offset: Animated.Value
}

/**
 * The decorative strip along the bottom of the slides, which scrolls with them. It is a row of copies of one drawing. Each copy serves two
 * slides: the first shows its left end, the second its right end.
 */
export function HeroStrip({ Drawing, copyWidth, onCopyLayout, bottom = 0, slides, slideWidth, offset }: HeroStripProps) {
  const rightEndOffset = Math.max(copyWidth - slideWidth, 0)
  const pages = Array.from({ length: slides }, (_, page) => page)
  const copies = pages.slice(0, Math.ceil((slides + 1) / 2))
  const scrollsWithSlides = rightEndOffset > 0 && slides > 1
  const translateX = scrollsWithSlides
    ? offset.interpolate({
        inputRange: pages.map((page) => page * slideWidth),
        outputRange: pages.map((page) => -Math.floor(page / 2) * copyWidth - (page % 2) * rightEndOffset),
        extrapolate: 'clamp',
      })
    : 0

  return (
    <Animated.View
      style={{ position: 'absolute', left: 0, bottom, flexDirection: 'row', pointerEvents: 'none', transform: [{ translateX }] }}
    >
      {copies.map((copy) => (
        <View key={copy} onLayout={copy === 0 ? ({ nativeEvent }) => onCopyLayout(nativeEvent.layout) : undefined}>
          <Drawing />
        </View>
      ))}
    </Animated.View>
  )
}
