import { lazyComponent } from '@core/brand/lazyComponent'
import { useFirstColour } from '@core/brand/useLook'
import { selectAppFeatures } from '@core/state/store/app'
import { hasFeature } from '@core/state/store/features'
import { useAppSelector } from '@core/state/store/store'
import { ScreenHeaderTitle } from '@core/ui/ScreenHeaderTitle'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { headerWithBack } from './headerWithBack'
import { ScreenLoading } from './ScreenLoading'

export type TrailTrackingRoutes = { VevEdeduMapScreen: undefined }

// lazy, because most apps have no trails
const VevEdeduMapScreen = lazyComponent(
  async () => (await import('@core/map/trailTracking/VevEdeduMapScreen')).VevEdeduMapScreen,
  <ScreenLoading />,
)

const { Screen } = createNativeStackNavigator<TrailTrackingRoutes>()

export function useTrailTrackingScreens() {
  const isOn = hasFeature('VEVEDEDU', useAppSelector(selectAppFeatures))
  const background = useFirstColour('colourWhite', '#FFFFFF')
  const chevron = useFirstColour('colourPrimary', 'colourNav', 'primary', '#111827')
  if (!isOn) return null
  const title = <ScreenHeaderTitle textId="VevEdeduTitle" element="hoursTitle" />
  return <Screen name="VevEdeduMapScreen" component={VevEdeduMapScreen} options={headerWithBack(title, { background, chevron })} />
}
