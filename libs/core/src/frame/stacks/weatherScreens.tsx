import type { ORQWebappScreenParams } from '@core/ui/navigation/routes'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { createORQWebappScreen } from './ORQWebappScreen'

export type WeatherRoutes = {
  WeatherDetailsScreen: ORQWebappScreenParams | undefined
  MountainStatusDetailsScreen: ORQWebappScreenParams | undefined
}

const { Screen } = createNativeStackNavigator<WeatherRoutes>()

const WeatherDetailsScreen = createORQWebappScreen()
const MountainStatusDetailsScreen = createORQWebappScreen()

export const weatherScreens = (
  <>
    <Screen name="WeatherDetailsScreen" component={WeatherDetailsScreen} options={{ animation: 'slide_from_right' }} />
    <Screen name="MountainStatusDetailsScreen" component={MountainStatusDetailsScreen} options={{ animation: 'slide_from_right' }} />
  </>
)
