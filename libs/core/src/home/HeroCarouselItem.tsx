import { useZuBrand } from '@core/brand/brand'
import { useFirstColour } from '@core/brand/useLook'
import { useBlob, useBlobImageFile } from '@core/state/content/useBlob'
import { selectIsOnline } from '@core/state/session/connectivity'
import { useAppSelector } from '@core/state/store/store'
import { isDarkSurface } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { boxNone } from '@widgets/boxNone'
import { Pressable } from '@widgets/Pressable'
import { PressableScale } from '@widgets/PressableScale'
import { useReducedMotion } from '@widgets/useReducedMotion'
import { View } from 'react-native'
import type { HeroCarouselSlide } from './heroSlides'
import { VideoBackground } from './VideoBackground'

export type HeroCarouselItemProps = {
  item: HeroCarouselSlide
  onPress: () => void
  /** the visible slide: only its video plays */
  isActive?: boolean
  /** the next slide: its video is downloaded in advance */
  shouldPreload?: boolean
  /** space to keep free below the button, for the decorative strip (`HeroStrip`) */
  ctaBottomOffset?: number
}

/** One slide: an image or a video, with an optional link. */
export function HeroCarouselItem({ item, onPress, isActive = true, shouldPreload, ctaBottomOffset = 0 }: HeroCarouselItemProps) {
  const { imageURL, videoURL, cta, hideButton } = item
  const { heroCarousel } = useZuBrand()
  const image = useBlobImageFile(imageURL, heroCarousel?.defaultBackgroundImage)
  const isOnline = useAppSelector(selectIsOnline)
  const video = useReducedMotion() ? undefined : videoURL
  useBlob(shouldPreload && isOnline ? video : undefined, undefined, 'mp4')

  const hasButton = Boolean(cta?.label) && !hideButton
  // one focus stop per slide with a link: its button, or the whole slide if there is no button
  const isSlideButton = Boolean(cta) && !hasButton
  return (
    <Pressable
      disabled={!cta}
      onPress={onPress}
      accessible={isSlideButton}
      accessibilityRole={isSlideButton ? 'button' : undefined}
      accessibilityLabel={isSlideButton ? cta?.label || 'Open link' : undefined}
      tabIndex={isSlideButton ? 0 : -1}
      className="h-full w-full bg-primary"
    >
      <VideoBackground backgroundUrl={isActive ? video : undefined} placeholderUrl={image} />
      {hasButton && (
        <View className="absolute inset-x-4 items-center" style={[boxNone, { bottom: ctaBottomOffset + 16 }]}>
          <SlideButton label={cta?.label} colour={cta?.colour} onPress={onPress} />
        </View>
      )}
    </Pressable>
  )
}

function SlideButton({ label, colour, onPress }: { label?: string; colour?: string; onPress: () => void }) {
  const backgroundColor = useFirstColour(colour, 'colourButtonPrimary', 'primary') ?? '#000'
  // the CMS may set any background colour: one of these two text colours is readable on each
  const color = isDarkSurface(backgroundColor) ? '#FFFFFF' : '#000000'
  return (
    <PressableScale
      accessibilityRole="button"
      onPress={onPress}
      className="min-h-11 max-w-full justify-center rounded-xl px-6 py-2"
      style={{ backgroundColor }}
    >
      <ZuText component="HeroCarouselItem" element="ctaText" text={label} numberOfLines={1} style={{ color }} />
    </PressableScale>
  )
}
