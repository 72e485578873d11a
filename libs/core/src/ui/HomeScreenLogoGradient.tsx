import { atOpacity } from '@core/brand/colours'
import { useZuActivePalette } from '@core/brand/palettes'
import { LinearGradient } from 'expo-linear-gradient'
import { AppLogo, type LogoProps } from './AppLogo'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    HomeScreenLogoGradient: object
  }
}

export type HomeScreenLogoGradientProps = LogoProps & {
  /** from where on the picture behind is hidden, as a part of the height */
  solidFrom?: number
}

/** The logo where a picture ends and the page begins. */
export function HomeScreenLogoGradient({ solidFrom = 0.4, ...logo }: HomeScreenLogoGradientProps) {
  const { canvas } = useZuActivePalette()
  return (
    <LinearGradient
      colors={[atOpacity(canvas, 0.8), canvas]}
      locations={[0, solidFrom]}
      style={{ width: '100%', alignItems: 'center', paddingVertical: 12 }}
    >
      <AppLogo {...logo} testID="home-icon" />
    </LinearGradient>
  )
}
