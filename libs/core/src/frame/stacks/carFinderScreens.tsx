import { CarFinderScreen } from '@core/map/carFinder/CarFinderScreen'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { headerWithBack } from './headerWithBack'
import { PageTitle } from './PageTitle'

export type CarFinderRoutes = { CarFinderScreen: undefined }

const { Screen } = createNativeStackNavigator<CarFinderRoutes>()

export const carFinderScreens = (chevron?: string) => (
  <Screen name="CarFinderScreen" component={CarFinderScreen} options={headerWithBack(<PageTitle text="Car Finder" />, { chevron })} />
)
