import { Image as ImageIcon } from 'phosphor-react-native/src/icons/Image'
import type { PropsWithChildren } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { PlainImage } from './PlainImage'
import { useImageRetry } from './useImageRetry'

type PlaceholderProps = { placeholderColor?: string; placeholderTintColor?: string; placeholderGlyph?: boolean }

type CachedImageProps = PlaceholderProps & {
  uri?: string
  /** style of the frame around the image */
  style?: StyleProp<ViewStyle>
  tintColor?: string
  /** "contain" is for icons, which have no placeholder */
  fit?: 'cover' | 'contain'
}

const ImagePlaceholder = ({
  placeholderColor = '#E8ECF1',
  placeholderTintColor = '#8B95A1',
  placeholderGlyph = true,
}: PlaceholderProps) => (
  <View style={[styles.placeholder, { backgroundColor: placeholderColor }]}>
    {placeholderGlyph && <ImageIcon size={36} color={placeholderTintColor} style={styles.glyph} />}
  </View>
)

export const CachedImagePlaceholder = ({ style, ...placeholder }: PlaceholderProps & { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.frame, style]}>
    <ImagePlaceholder {...placeholder} />
  </View>
)

/** An image of a place. The placeholder has an icon while the image is queued or after it has failed, and none while it loads. */
export function CachedImage({ uri, style, tintColor, fit = 'cover', placeholderGlyph = true, ...placeholder }: CachedImageProps) {
  const { state, shouldRender, failed, loaded, onLoad, onError } = useImageRetry(uri)
  if (!uri) return null
  const isRendered = shouldRender && !failed
  return (
    <View style={[fit === 'cover' && styles.frame, style]}>
      {fit === 'cover' && !(loaded && !failed) && <ImagePlaceholder {...placeholder} placeholderGlyph={placeholderGlyph && !isRendered} />}
      {isRendered && <PlainImage key={state.imageKey} uri={uri} fit={fit} tintColor={tintColor} onLoad={onLoad} onError={onError} />}
    </View>
  )
}

/** Content on top of an image. */
export const CachedImageBackground = ({ uri, style, children, ...image }: PropsWithChildren<CachedImageProps>) => (
  <View style={style}>
    {uri ? (
      <CachedImage {...image} uri={uri} style={StyleSheet.absoluteFill} />
    ) : (
      <CachedImagePlaceholder {...image} style={StyleSheet.absoluteFill} />
    )}
    {children}
  </View>
)

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  placeholder: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  glyph: { opacity: 0.55 },
})
