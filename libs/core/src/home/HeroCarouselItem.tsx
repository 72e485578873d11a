import { useZuBrand } from '@core/brand/brand'
import { useFirstColour } from '@core/brand/useLook'
import { useBlob, useBlobImageFile } from '@core/state/content/useBlob'
import { selectIsOnline } from '@core/state/session/connectivity'
import { useAppSelector } from '@core/state/store/store'
import { isDarkSurface } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { boxNone } from '@widgets/boxNone'
import { PressableScale } from '@widgets/PressableScale'
import { useReducedMotion } from '@widgets/useReducedMotion'
import { Pressable, View } from 'react-native'
import type { HeroCarouselSlide } from './heroSlides'
import { VideoBackground } from './VideoBackground'

export type HeroCarouselItemProps = {
  item: HeroCarouselSlide
  onPress: () => void
  /** the slide that is shown: only its film runs */
  isActive?: boolean
  /** the slide that comes next: its film is fetched meanwhile */
  shouldPreload?: boolean
  /** how much of the slide's foot the strip covers */
  ctaBottomOffset?: number
}

/** One slide: a picture or a film, and what it invites to. */
export function HeroCarouselItem({ item, onPress, isActive = true, shouldPreload, ctaBottomOffset = 0 }: HeroCarouselItemProps) {
  const { imageURL, videoURL, cta, hideButton } = item
  const { heroCarousel } = useZuBrand()
  const picture = useBlobImageFile(imageURL, heroCarousel?.defaultBackgroundImage)
  const isOnline = useAppSelector(selectIsOnline)
  const film = useReducedMotion() ? undefined : videoURL
  useBlob(shouldPreload && isOnline ? film : undefined, undefined, 'mp4')

  const hasButton = Boolean(cta?.label) && !hideButton
  // a screen reader and the tab key stop once at each slide: at its button, or at the whole of it
  const isTarget = Boolean(cta) && !hasButton
  return (
    <Pressable
      disabled={!cta}
      onPress={onPress}
      accessible={isTarget}
      accessibilityRole={isTarget ? 'button' : undefined}
      accessibilityLabel={isTarget ? cta?.label || 'Open link' : undefined}
      tabIndex={isTarget ? 0 : -1}
      className="h-full w-full bg-primary"
    >
      <VideoBackground backgroundUrl={isActive ? film : undefined} placeholderUrl={picture} />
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
  // the CMS may choose any ground, and only these two can be read on all of them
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
