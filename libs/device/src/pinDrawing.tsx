import { Image } from 'expo-image'
import { Pressable, StyleSheet, View } from 'react-native'
import Svg, { Circle, Path } from 'react-native-svg'
import type { PinMapProps } from './pinMap'

/**
 * Horizontal position of the car in the drawing of a car park. Vertically it is in the middle. The drawing is moved so that the car is in
 * the middle of the view.
 */
const carLeft = '54%'

/** A pin on a drawing, in place of a satellite map. */
export const PinDrawing = ({ colour = '#DC2626', testID, label, onPress, drawing }: PinMapProps) => (
  <View style={[StyleSheet.absoluteFill, { overflow: 'hidden' }]}>
    <View style={styles.surface}>
      <Image source={drawing} accessibilityLabel="" contentFit="cover" style={StyleSheet.absoluteFill} />
      <Pressable
        accessibilityRole="button"
        testID={testID}
        accessibilityLabel={label}
        disabled={!onPress}
        onPress={onPress}
        style={styles.pin}
      >
        <Svg width={44} height={56} viewBox="0 0 44 56">
          <Path d="M22 54C10 40 3 31 3 21a19 19 0 0 1 38 0c0 10-7 19-19 33z" fill={colour} stroke="#fff" strokeWidth={3} />
          <Circle cx={22} cy={21} r={7} fill="#fff" />
        </Svg>
      </Pressable>
    </View>
  </View>
)

const styles = StyleSheet.create({
  surface: {
    position: 'absolute',
    top: 0,
    left: '50%',
    height: '100%',
    minWidth: '100%',
    aspectRatio: 1,
    transform: [{ translateX: `-${carLeft}` }],
  },
  pin: { position: 'absolute', left: carLeft, top: '50%', padding: 8, transform: [{ translateX: '-50%' }, { translateY: '-100%' }] },
})
