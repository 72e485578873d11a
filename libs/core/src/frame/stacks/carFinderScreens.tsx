import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { backBar } from './backBar'
import { ComingScreen } from './ComingScreen'
import { PageTitle } from './PageTitle'

export type CarFinderRoutes = { CarFinderScreen: undefined }

const { Screen } = createNativeStackNavigator<CarFinderRoutes>()

export const carFinderScreens = (chevron?: string) => (
  <Screen name="CarFinderScreen" component={ComingScreen} options={backBar(<PageTitle text="Car Finder" />, { chevron })} />
)
