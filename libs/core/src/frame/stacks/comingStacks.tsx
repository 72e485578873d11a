import { ProfilePreview } from '@core/profile/ProfilePreview'
import type { Routes } from '@core/ui/ways/routes'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { ComingScreen } from './ComingScreen'
import { ExternalWebviewScreen } from './ExternalWebviewScreen'
import { stackDefaults } from './stackDefaults'
import { webPageOptions } from './webPageOptions'

const Maps = createNativeStackNavigator<Routes>()
const Profile = createNativeStackNavigator<Routes>()
const Info = createNativeStackNavigator<Routes>()
const Tipboard = createNativeStackNavigator<Routes>()

// Stacks whose capabilities are still to come. Links lead to their screens already.

export const MapStackNavigator = () => (
  <Maps.Navigator {...stackDefaults}>
    <Maps.Screen name="MapScreen" component={ComingScreen} />
    <Maps.Screen name="TrailsMapScreen" component={ComingScreen} />
  </Maps.Navigator>
)

export const ProfileStackNavigator = () => (
  <Profile.Navigator {...stackDefaults}>
    <Profile.Screen name="ProfileScreen" component={ProfilePreview} />
    <Profile.Screen name="PreferencesScreen" component={ComingScreen} />
    <Profile.Screen name="TicketsAndVouchersScreen" component={ComingScreen} />
    <Profile.Screen name="FoodAndBeverageScreen" component={ComingScreen} />
  </Profile.Navigator>
)

export const InfoStackNavigator = () => (
  <Info.Navigator {...stackDefaults}>
    <Info.Screen name="InfoScreen" component={ComingScreen} />
    <Info.Screen name="ExternalWebviewScreen" component={ExternalWebviewScreen} options={webPageOptions} />
  </Info.Navigator>
)

export const TipboardStackNavigator = () => (
  <Tipboard.Navigator {...stackDefaults}>
    <Tipboard.Screen name="TipboardScreen" component={ComingScreen} />
  </Tipboard.Navigator>
)
