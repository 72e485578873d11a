/*
 * Shows a webcam as a pressable area with a play badge, over a still image or, without one, the
 * background colour. No video plays here: a press hands the URL to the link opener. The time of
 * the last accepted press is kept in a ref, so that a quick double press opens the webcam once.
 */
import { PressableScale } from '@widgets/PressableScale'
import { Play } from 'phosphor-react-native/src/icons/Play'
import { useRef } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { CachedImage } from '../images/CachedImage'
import { openLink } from '../modules/openLink'
import { type PoiWebcam, webcamThumbnailUrl } from './webcam'

/** A second press within this time is ignored. */
const doublePressMs = 500

type WebcamMediaProps = { webcam: PoiWebcam; style?: StyleProp<ViewStyle>; backgroundColor?: string }

/** The still image of a webcam, if it has one. A press opens the webcam outside the app. */
export function WebcamMedia({ webcam, style, backgroundColor = '#000' }: WebcamMediaProps) {
  // Starting at minus infinity lets the first press through, as the time since then is infinite.
  const lastPress = useRef(Number.NEGATIVE_INFINITY)
  const still = webcamThumbnailUrl(webcam)

  function openExternally() {
    // An ignored press does not restart the interval. Of presses at 0, 400 and 600 ms, the second
    // is dropped and the third opens the webcam again.
    if (Date.now() - lastPress.current < doublePressMs) return
    lastPress.current = Date.now()
    openLink(webcam.url, '[WebcamMedia] Failed to open webcam URL:')
  }

  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel="Open live webcam"
      pressedOpacity={0.9}
      onPress={openExternally}
      style={[styles.media, { backgroundColor }, style]}
    >
      {still && <CachedImage uri={still} style={StyleSheet.absoluteFill} />}
      <View style={styles.badge}>
        <Play size={28} weight="fill" color="#FFFFFF" />
      </View>
    </PressableScale>
  )
}

/**
 * The badge ignores touches, so a press on it reaches the area below.
 */
const styles = StyleSheet.create({
  media: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  badge: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 32,
    backgroundColor: 'rgba(0,0,0,0.55)',
    pointerEvents: 'none',
  },
})
