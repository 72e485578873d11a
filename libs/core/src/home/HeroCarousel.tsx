import { useZuBrand } from '@core/brand/brand'
import { selectVenueId } from '@core/state/content/venueSelection'
import { report } from '@core/state/store/analytics'
import { useAppSelector } from '@core/state/store/store'
import { useHandleDeepLink } from '@core/ui/navigation/useHandleDeepLink'
import { PaginatedDots } from '@core/ui/PaginatedDots'
import { SnapRow } from '@widgets/SnapRow'
import { type ComponentType, useEffect, useRef, useState } from 'react'
import { Animated, type LayoutRectangle, PixelRatio, useWindowDimensions, View } from 'react-native'
import { HeroCarouselItem, type HeroCarouselItemProps } from './HeroCarouselItem'
import { HeroStrip } from './HeroStrip'
import type { HeroCarouselSlide } from './heroSlides'
import { IconCard, seamOverlap } from './IconCard'

type HeroCarouselProps = { items: HeroCarouselSlide[]; testID?: string }

/** The slides at the top of a home screen, with the logo below. Renders neither if there are no slides. */
export function HeroCarousel({ items, testID }: HeroCarouselProps) {
  if (items.length === 0) return null
  return (
    <View testID={testID} style={{ marginBottom: -seamOverlap }}>
      <Slides items={items} />
      <IconCard />
    </View>
  )
}

/** The slides' share of the window height. It leaves room for a venue's first cards, or for three cards in the list of venues. */
function heightShare(isInVenue: boolean, isVenueInLandscape: boolean) {
  if (!isInVenue) return 0.35
  return isVenueInLandscape ? 0.4 : 0.6
}

function Slides({ items }: { items: HeroCarouselSlide[] }) {
  const { width, height } = useWindowDimensions()
  const isInVenue = useAppSelector(selectVenueId) !== undefined
  // the decorative strip (`SvgHeader`) scales with the window width, so in landscape it would cover a venue's slides
  const isVenueInLandscape = isInVenue && height < width
  // rounded, because in a browser the background shows through an edge at a fractional pixel
  const slideHeight = PixelRatio.roundToNearestPixel(Math.min(width, heightShare(isInVenue, isVenueInLandscape) * height))
  const openLink = useHandleDeepLink()
  const { heroCarousel = {} } = useZuBrand()
  const { SvgHeader, svgBottomOffset, activeDotColour = '#FFB433' } = heroCarousel
  const Slide = (heroCarousel.HeroCarouselItem as ComponentType<HeroCarouselItemProps> | undefined) ?? HeroCarouselItem

  const [page, setPage] = useState(0)
  const [offset] = useState(() => new Animated.Value(0))
  const current = Math.min(page, items.length - 1)
  useReportSwipes(current)

  // prefer the measured size of a copy: the brand's is for the window at app start, which may have been rotated or resized since
  const [measuredCopy, setMeasuredCopy] = useState<LayoutRectangle>()
  const copyWidth = measuredCopy?.width || heroCarousel.viewBoxWidth || width
  const dotsBottomOffset = isVenueInLandscape ? 8 : measuredCopy?.height || heroCarousel.svgHeaderHeight || 0

  return (
    <View style={{ width, height: slideHeight, overflow: 'hidden' }}>
      <SnapRow pageWidth={width} offset={offset} onPageChange={setPage}>
        {items.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: slides have no id, and two may be identical
          <View key={`hero-carousel-${index}`} style={{ height: slideHeight }}>
            {Math.abs(index - current) <= 1 && (
              <Slide
                item={item}
                isActive={index === current}
                shouldPreload={items.length > 1 && index === (current + 1) % items.length}
                ctaBottomOffset={dotsBottomOffset}
                onPress={() => {
                  if (item.cta?.url.trim()) void openLink(item.cta.url)
                }}
              />
            )}
          </View>
        ))}
      </SnapRow>
      {SvgHeader && !isVenueInLandscape && (
        <HeroStrip
          Drawing={SvgHeader}
          copyWidth={copyWidth}
          onCopyLayout={setMeasuredCopy}
          bottom={svgBottomOffset}
          slides={items.length}
          slideWidth={width}
          offset={offset}
        />
      )}
      <PaginatedDots
        data={items}
        currentIndex={current}
        activeDotColour={activeDotColour}
        containerStyle={{ position: 'absolute', left: 0, right: 0, bottom: dotsBottomOffset, pointerEvents: 'none' }}
      />
    </View>
  )
}

/** Reports a swipe when it ends, not at every slide that it passes. */
function useReportSwipes(page: number) {
  const reportedPage = useRef(page)
  useEffect(() => {
    if (page === reportedPage.current) return
    const timer = setTimeout(() => {
      reportedPage.current = page
      report('home_screen_header_carousel_swipe_unique')
    }, 300)
    return () => clearTimeout(timer)
  }, [page])
}
