import { Image, type ImageSource } from 'expo-image'
import { Image as PictureIcon } from 'phosphor-react-native/src/icons/Image'
import { useEffect, useState } from 'react'
import { Animated, Platform, Image as ReactNativeImage, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { SvgUri } from 'react-native-svg'
import { animateTo } from './animateTo'
import { onReconnect } from './onReconnect'
import { useReducedMotion } from './useReducedMotion'

/** An address, or a picture that the build brings along. */
export type PictureSource = string | number | ImageSource

type RemoteImageProps = {
  source?: PictureSource | null
  /** for a source that is missing or does not load */
  fallback?: PictureSource | null
  /** what it shows; without it a screen reader passes it by */
  label?: string
  fit?: 'cover' | 'contain'
  /** while there is nothing to see: a sign on a step of canvas, or only what it lies on */
  placeholder?: 'sign' | 'none'
  /** in points; for a picture that is only a ground for others */
  blur?: number
  /** told the size of a bitmap once it is there */
  onSize?: (width: number, height: number) => void
  /** one picture could not be had */
  onFail?: () => void
  /** give it a size here: it has it before anything is loaded */
  className?: string
  style?: StyleProp<ViewStyle>
}

const keyOf = (picture: PictureSource) => (typeof picture === 'object' ? picture.uri : picture)

/** Of a vector that a phone has to draw by itself: the picture kit shows such files wrongly there, a browser as they are. */
function vectorAddress(picture: PictureSource): string | undefined {
  if (Platform.OS === 'web') return undefined
  const address = typeof picture === 'string' ? picture : ReactNativeImage.resolveAssetSource(picture as number)?.uri
  return address && /^\w+:.*\.svg([?#]|$)/i.test(address) ? address : undefined
}

/** Fades in over its placeholder once it is there. */
export function RemoteImage({
  source,
  fallback,
  label,
  fit = 'cover',
  blur,
  placeholder = 'sign',
  onSize,
  onFail,
  className,
  style,
}: RemoteImageProps) {
  const isReduced = useReducedMotion()
  const [arrived] = useState(() => new Animated.Value(0))
  const [openedAt] = useState(Date.now)
  const [failed, setFailed] = useState<unknown[]>([])
  const hasFailed = failed.length > 0
  useEffect(() => (hasFailed ? onReconnect(() => setFailed([])) : undefined), [hasFailed])

  const shown = [source, fallback].find((picture) => picture && !failed.includes(keyOf(picture)))
  const vector = shown && vectorAddress(shown)
  const outcome = {
    onLoad() {
      // the phone's own copy is there at once: fading it in would darken the screen on each return
      if (Date.now() - openedAt < 150) arrived.setValue(1)
      else animateTo(arrived, 1, isReduced ? 150 : 180).start()
    },
    onError() {
      setFailed((earlier) => [...earlier, shown && keyOf(shown)])
      onFail?.()
    },
  }
  return (
    <View
      accessible={Boolean(label)}
      accessibilityRole={label ? 'image' : undefined}
      accessibilityLabel={label}
      aria-hidden={!label}
      className={className}
      style={[{ overflow: 'hidden' }, style]}
    >
      {placeholder === 'sign' && (
        <Animated.View style={[styles.placeholder, { opacity: shown ? Animated.subtract(1, arrived) : 1 }]}>
          {/* to be seen on the dark cards of a park as well as on the light ones */}
          <PictureIcon size={24} color="#7e7e7e" style={{ maxWidth: '60%', maxHeight: '60%' }} />
        </Animated.View>
      )}
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: arrived }]}>
        {vector ? (
          <SvgUri
            uri={vector}
            width="100%"
            height="100%"
            preserveAspectRatio={`xMidYMid ${fit === 'cover' ? 'slice' : 'meet'}`}
            {...outcome}
          />
        ) : (
          shown && (
            <Image
              source={shown}
              // the label is told around it
              accessibilityLabel=""
              contentFit={fit}
              blurRadius={blur}
              style={{ flex: 1 }}
              {...outcome}
              onLoad={({ source: { width, height } }) => {
                outcome.onLoad()
                onSize?.(width, height)
              }}
            />
          )
        )}
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  // one step away from the canvas, be it light or dark
  placeholder: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(128, 128, 128, 0.16)' },
})
