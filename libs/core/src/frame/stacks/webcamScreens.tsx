import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { ComingScreen } from './ComingScreen'

export type WebcamRoutes = { WebcamsScreen: undefined }

const { Screen } = createNativeStackNavigator<WebcamRoutes>()

export const webcamScreens = <Screen name="WebcamsScreen" component={ComingScreen} options={{ animation: 'slide_from_right' }} />
