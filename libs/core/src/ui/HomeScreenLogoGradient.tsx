import { withOpacity } from '@core/brand/colours'
import { useZuActivePalette } from '@core/brand/palettes'
import { LinearGradient } from 'expo-linear-gradient'
import { AppLogo } from './AppLogo'

/** The logo where a picture ends and the page begins. */
export function HomeScreenLogoGradient() {
  const { canvas } = useZuActivePalette()
  return (
    <LinearGradient
      colors={[withOpacity(canvas, 0.8), canvas]}
      locations={[0, 0.4]}
      style={{ width: '100%', alignItems: 'center', paddingVertical: 12 }}
    >
      <AppLogo testID="home-icon" />
    </LinearGradient>
  )
}
