import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { lazyPages } from './lazyPages'

export type WebcamRoutes = { WebcamsScreen: undefined }

const { Screen } = createNativeStackNavigator<WebcamRoutes>()

export const webcamScreens = <Screen name="WebcamsScreen" component={lazyPages.Webcams} options={{ animation: 'slide_from_right' }} />
