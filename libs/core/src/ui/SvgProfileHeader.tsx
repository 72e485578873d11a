import { useId } from 'react'
import { useWindowDimensions, View } from 'react-native'
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    SvgProfileHeader: SvgProfileHeaderProps
  }
}

// the curve is drawn at this size and scales with the window width
const viewBoxWidth = 375
const curveHeight = 27

/** Returns the height of the curve in a window of this width. */
export const svgHeaderHeight = (width: number) => (curveHeight * width) / viewBoxWidth

type SvgProfileHeaderProps = {
  colour?: string
  /** opacity of the curve */
  opacity?: number
  /** height of the fade below the curve */
  fadeHeight?: number
  /** where the fade becomes opaque, from 0 (top) to 1 (bottom) */
  solidFrom?: number
}

/**
 * Curved transition from an image into the page below. Callers place it over the bottom of the image. Curve and fade are one shape: between
 * two, a thin line would be visible.
 */
export function SvgProfileHeader({ colour = 'white', opacity = 0.8, fadeHeight = 0, solidFrom = 1 }: SvgProfileHeaderProps) {
  const { width } = useWindowDimensions()
  const id = useId()
  const curve = svgHeaderHeight(width)
  const height = curve + fadeHeight
  const viewBoxHeight = (height * viewBoxWidth) / width
  return (
    <View testID="profile-container" aria-hidden style={{ width: '100%', height, pointerEvents: 'none' }}>
      <Svg width="100%" height="100%" viewBox={`0 0 ${viewBoxWidth} ${viewBoxHeight}`} preserveAspectRatio="none">
        <Defs>
          <LinearGradient id={id} gradientUnits="userSpaceOnUse" x1={0} y1={0} x2={0} y2={viewBoxHeight}>
            <Stop offset={curve / height} stopColor={colour} stopOpacity={opacity} />
            <Stop offset={(curve + fadeHeight * solidFrom) / height} stopColor={colour} stopOpacity={fadeHeight ? 1 : opacity} />
          </LinearGradient>
        </Defs>
        <Path d={`M0 26.7568C48 26.7568 141.012 0 188 0S310 26.7568 375 26.7568V${viewBoxHeight + 1}H0Z`} fill={`url(#${id})`} />
      </Svg>
    </View>
  )
}
