import { useZuComponents } from '@core/brand/components'
import { useZuActivePalette } from '@core/brand/palettes'
import { useWindowDimensions, View } from 'react-native'
import { AppLogo, type LogoProps } from './AppLogo'
import { svgHeaderHeight } from './SvgProfileHeader'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    HomeScreenLogoGradient: object
  }
}

type HomeScreenLogoGradientProps = LogoProps & {
  /** from this part of the height on (0 to 1) the picture behind is hidden */
  solidFrom?: number
}

const margin = 12

/** The logo over the foot of a picture. The page rises into the picture in a curve, and the logo stands on the same shape. */
export function HomeScreenLogoGradient({ solidFrom = 0.4, height = 75, ...logo }: HomeScreenLogoGradientProps) {
  const { canvas } = useZuActivePalette()
  const SvgProfileHeader = useZuComponents('SvgProfileHeader')
  const curve = svgHeaderHeight(useWindowDimensions().width)
  return (
    <View className="w-full items-center" style={{ paddingTop: curve + margin, paddingBottom: margin }}>
      <View className="absolute inset-x-0 top-0">
        {SvgProfileHeader && <SvgProfileHeader colour={canvas} fadeHeight={height + 2 * margin} solidFrom={solidFrom} />}
      </View>
      <AppLogo {...logo} height={height} testID="home-icon" />
    </View>
  )
}
