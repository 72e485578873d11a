import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { laterPages } from './laterPages'

export type WebcamRoutes = { WebcamsScreen: undefined }

const { Screen } = createNativeStackNavigator<WebcamRoutes>()

export const webcamScreens = <Screen name="WebcamsScreen" component={laterPages.Webcams} options={{ animation: 'slide_from_right' }} />
