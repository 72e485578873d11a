import { Image, type ImageSource } from 'expo-image'
import { Image as ImageIcon } from 'phosphor-react-native/src/icons/Image'
import { useEffect, useState } from 'react'
import { Animated, Platform, Image as ReactNativeImage, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { SvgUri } from 'react-native-svg'
import { animateTo } from './animateTo'
import { onReconnect } from './onReconnect'
import { useReducedMotion } from './useReducedMotion'

/** A URL, or an image from the bundle. */
export type RemoteImageSource = string | number | ImageSource

type RemoteImageProps = {
  source?: RemoteImageSource | null
  /** used if the source is missing or fails to load */
  fallback?: RemoteImageSource | null
  /** accessible name; without it, screen readers skip the image */
  label?: string
  fit?: 'cover' | 'contain'
  /** shown until the image has loaded: an icon on a grey background, or nothing */
  placeholder?: 'icon' | 'none'
  /** in points; for background images */
  blur?: number
  /** called with the size of the image when it has loaded; not for SVG files on phones */
  onSize?: (width: number, height: number) => void
  /** called for every image that fails to load */
  onFail?: () => void
  /** set the size here, so that the layout does not depend on the image */
  className?: string
  style?: StyleProp<ViewStyle>
}

const sourceKey = (image: RemoteImageSource) => (typeof image === 'object' ? image.uri : image)

/**
 * The URL of an SVG file that `SvgUri` has to render: `expo-image` shows them wrongly on phones.
 * Workaround: remove it when `expo-image` shows them correctly.
 */
function svgUriOf(image: RemoteImageSource): string | undefined {
  if (Platform.OS === 'web') return undefined
  const url = typeof image === 'string' ? image : ReactNativeImage.resolveAssetSource(image as number)?.uri
  return url && /^\w+:.*\.svg([?#]|$)/i.test(url) ? url : undefined
}

/** An image that fades in over its placeholder. */
export function RemoteImage({
  source,
  fallback,
  label,
  fit = 'cover',
  blur,
  placeholder = 'icon',
  onSize,
  onFail,
  className,
  style,
}: RemoteImageProps) {
  const isReduced = useReducedMotion()
  const [loadedOpacity] = useState(() => new Animated.Value(0))
  const [mountedAt] = useState(Date.now)
  const [failedKeys, setFailedKeys] = useState<unknown[]>([])
  const hasFailed = failedKeys.length > 0
  useEffect(() => (hasFailed ? onReconnect(() => setFailedKeys([])) : undefined), [hasFailed])

  const shown = [source, fallback].find((image) => image && !failedKeys.includes(sourceKey(image)))
  const svgUri = shown && svgUriOf(shown)
  const loadHandlers = {
    onLoad() {
      // a cached image loads immediately: fading it in would make a screen flicker whenever it opens
      if (Date.now() - mountedAt < 150) loadedOpacity.setValue(1)
      else animateTo(loadedOpacity, 1, isReduced ? 150 : 180).start()
    },
    onError() {
      setFailedKeys((earlier) => [...earlier, shown && sourceKey(shown)])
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
      {placeholder === 'icon' && (
        <Animated.View style={[styles.placeholder, { opacity: shown ? Animated.subtract(1, loadedOpacity) : 1 }]}>
          {/* visible on dark and light cards */}
          <ImageIcon size={24} color="#7e7e7e" style={{ maxWidth: '60%', maxHeight: '60%' }} />
        </Animated.View>
      )}
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: loadedOpacity }]}>
        {svgUri ? (
          <SvgUri
            uri={svgUri}
            width="100%"
            height="100%"
            preserveAspectRatio={`xMidYMid ${fit === 'cover' ? 'slice' : 'meet'}`}
            {...loadHandlers}
          />
        ) : (
          shown && (
            <Image
              source={shown}
              // the wrapper has the label
              accessibilityLabel=""
              contentFit={fit}
              blurRadius={blur}
              style={{ flex: 1 }}
              {...loadHandlers}
              onLoad={({ source: { width, height } }) => {
                loadHandlers.onLoad()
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
  // visible on light and dark backgrounds
  placeholder: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(128, 128, 128, 0.16)' },
})
