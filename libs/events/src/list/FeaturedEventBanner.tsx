import { LimitedPaginatedDots } from '@widgets/LimitedPaginatedDots'
import { Pressable } from '@widgets/Pressable'
import { PressableScale } from '@widgets/PressableScale'
import { Pulsing } from '@widgets/Pulsing'
import { RemoteImage } from '@widgets/RemoteImage'
import { ScalableText } from '@widgets/ScalableText'
import { useHorizontalSwipe } from '@widgets/useHorizontalSwipe'
import { LinearGradient } from 'expo-linear-gradient'
import { CaretLeftIcon } from 'phosphor-react-native/src/icons/CaretLeft'
import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight'
import { Animated, Platform, StyleSheet, type TextStyle, useWindowDimensions, View } from 'react-native'
import type { EventWithSchedules } from '../EventWithSchedules'
import { fullSizeImageUrl, resolveMainImage } from '../eventImages'
import type { EventColours } from '../look/eventColours'
import { DEFAULT_EVENT_TEXT_STYLES, type EventTextStyles } from '../look/eventTextStyles'
import { fontOf } from '../look/fontOf'
import type { TimeZoneMode } from '../times/wallClock'
import { LiveDot } from '../ui/LiveDot'
import { Pill } from '../ui/Pill'
import { useEventTimes } from './useEventTimes'
import { useSlideshow } from './useSlideshow'

type FeaturedEventBannerProps = {
  events: EventWithSchedules[]
  colours: EventColours
  textStyles?: EventTextStyles
  /** background of all events, in place of their own images */
  heroImage?: string
  timeZoneMode?: TimeZoneMode
  onPress: (event: EventWithSchedules) => void
}

/** Shows the highlights, one at a time. */
export function FeaturedEventBanner({
  events,
  colours,
  textStyles = DEFAULT_EVENT_TEXT_STYLES,
  heroImage,
  timeZoneMode,
  onPress,
}: FeaturedEventBannerProps) {
  const { width, height } = useWindowDimensions()
  const { index, fade, isPlaying, moveTo } = useSlideshow(events.length)
  const { isSwiped, panHandlers } = useHorizontalSwipe((step) => moveTo(index + step))
  const event = events[index]
  if (!event) return null

  // the next image loads before it is shown
  const next = events[(index + 1) % events.length] ?? event
  const images = heroImage ? [heroImage] : [...new Set([event, next].flatMap((slide) => fullSizeImageUrl(resolveMainImage(slide)) ?? []))]
  const shown = heroImage ?? fullSizeImageUrl(resolveMainImage(event))
  return (
    <View
      {...panHandlers}
      className="touch-pan-y select-none"
      style={[styles.frame, { height: Math.min(Math.round(width * 0.8), Math.round(height * 0.5)) }]}
    >
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: fade }]}>
        <Pulsing ms={8000} scale={[1, 1.04]} style={[StyleSheet.absoluteFill, { backgroundColor: colours.primary }]}>
          {images.map((image) => (
            <RemoteImage key={image} source={image} style={[StyleSheet.absoluteFill, { opacity: image === shown ? 1 : 0 }]} />
          ))}
        </Pulsing>
        <View style={[StyleSheet.absoluteFill, styles.tint]} />
        <LinearGradient colors={['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.6)']} style={styles.shade} />
        <Pressable
          accessibilityRole="button"
          onPress={() => !isSwiped && onPress(event)}
          style={[styles.words, events.length > 1 && { paddingBottom: 64 }]}
        >
          <Caption event={event} textStyles={textStyles} timeZoneMode={timeZoneMode} />
        </Pressable>
      </Animated.View>
      {events.length > 1 && (
        <View style={styles.controls}>
          {!isPlaying && <NavChevron label="Previous" onPress={() => moveTo(index - 1)} />}
          <LimitedPaginatedDots
            count={events.length}
            current={index}
            size={7}
            colour="#FFFFFF"
            inactiveColour="rgba(255, 255, 255, 0.4)"
            label={`Event ${index + 1} of ${events.length}`}
          />
          {!isPlaying && <NavChevron label="Next" onPress={() => moveTo(index + 1)} />}
        </View>
      )}
    </View>
  )
}

type CaptionProps = { event: EventWithSchedules; textStyles: EventTextStyles; timeZoneMode?: TimeZoneMode }

function titleSize(width: number): number {
  if (width < 380) return 28
  return width < 480 ? 32 : 36
}

function Caption({ event, textStyles, timeZoneMode }: CaptionProps) {
  const { width } = useWindowDimensions()
  const { label, isLive, shouldArriveEarly } = useEventTimes(event, timeZoneMode)
  const fontSize = titleSize(width)
  const caption = fontOf(textStyles.caption)
  return (
    <>
      <ScalableText
        numberOfLines={2}
        maxFontSizeMultiplier={1.4}
        style={[fontOf(textStyles.cardTitle), styles.title, { fontSize, lineHeight: Math.round(fontSize * 1.1) }]}
      >
        {event.title || 'Event'}
      </ScalableText>
      {(label || shouldArriveEarly) && (
        <View style={styles.times}>
          {isLive && <LiveDot />}
          {label && <Pill label={label} colour="#FFFFFF" labelStyle={caption} style={{ backgroundColor: 'rgba(0, 0, 0, 0.6)' }} />}
          {shouldArriveEarly && (
            <Pill label="Arrive early" colour="#FFE3A3" labelStyle={caption} style={{ backgroundColor: 'rgba(92, 62, 0, 0.7)' }} />
          )}
        </View>
      )}
    </>
  )
}

function NavChevron({ label, onPress }: { label: 'Previous' | 'Next'; onPress: () => void }) {
  const Icon = label === 'Previous' ? CaretLeftIcon : CaretRightIcon
  return (
    <PressableScale accessibilityRole="button" accessibilityLabel={label} hitSlop={8} onPress={onPress} style={{ padding: 2 }}>
      <Icon size={24} weight="bold" color="#FFFFFF" />
    </PressableScale>
  )
}

const softShadow: TextStyle =
  Platform.OS === 'web'
    ? ({ textShadow: '0 1px 8px rgba(0, 0, 0, 0.5)' } as object)
    : { textShadowColor: 'rgba(0, 0, 0, 0.5)', textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 8 }

const styles = StyleSheet.create({
  frame: { width: '100%', overflow: 'hidden', backgroundColor: '#000000' },
  tint: { backgroundColor: 'rgba(0, 0, 0, 0.3)', pointerEvents: 'none' },
  words: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', gap: 8, paddingHorizontal: 24, paddingBottom: 24 },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '60%', pointerEvents: 'none' },
  title: { textAlign: 'center', color: '#FFFFFF', ...softShadow },
  times: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', alignItems: 'center', gap: 8 },
  controls: {
    position: 'absolute',
    bottom: 18,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    pointerEvents: 'box-none',
  },
})
