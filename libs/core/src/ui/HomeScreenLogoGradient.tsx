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
  /** where the fade becomes opaque, from 0 (top) to 1 (bottom) */
  solidFrom?: number
}

const margin = 12

/** Logo over the bottom of the header image, on the curved shape that leads from the image into the page. */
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
