import { Dimensions, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    SvgProfileHeader: { opacity?: number; colour?: string }
  }
}

// as wide as the window is when the app starts
const { width } = Dimensions.get('window')
export const svgHeaderHeight = (27 * width) / 375

/** The page rises into the picture above it in one curve, which ends below the drawing so that no seam shows. */
export function SvgProfileHeader({ opacity, colour = 'white' }: { opacity?: number; colour?: string }) {
  return (
    // a drawing of its own size is cut to whole points on a phone, and the picture would show beside it
    <View style={{ width, height: svgHeaderHeight, opacity }} testID="profile-container">
      <Svg width="100%" height="100%" viewBox="0 0 375 27">
        <Path d="M0 26.7568C48 26.7568 141.012 0 188 0S310 26.7568 375 26.7568V27.5H0Z" fill={colour} />
      </Svg>
    </View>
  )
}
