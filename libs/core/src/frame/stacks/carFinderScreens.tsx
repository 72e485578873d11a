import { CarFinderScreen } from '@core/map/carFinder/CarFinderScreen'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { backBar } from './backBar'
import { PageTitle } from './PageTitle'

export type CarFinderRoutes = { CarFinderScreen: undefined }

const { Screen } = createNativeStackNavigator<CarFinderRoutes>()

export const carFinderScreens = (chevron?: string) => (
  <Screen name="CarFinderScreen" component={CarFinderScreen} options={backBar(<PageTitle text="Car Finder" />, { chevron })} />
)
