import { useFirstColour } from '@core/brand/useLook'
import { ProfilePreview } from '@core/profile/ProfilePreview'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { backBar } from './backBar'
import { ComingScreen } from './ComingScreen'
import { type CarFinderRoutes, carFinderScreens } from './carFinderScreens'
import { PageTitle } from './PageTitle'
import { withoutSwipeBack } from './stackDefaults'
import { useWalletScreens, type WalletRoutes } from './walletScreens'

export type ProfileRoutes = CarFinderRoutes &
  WalletRoutes & {
    ProfileScreen: { isPreferencesModalOpen?: boolean } | undefined
    EditProfileScreen: undefined
    FoodAndBeverageScreen: undefined
    PreferencesScreen: { isModalOpen: boolean } | undefined
    AvatarScreen: { isModalOpen: boolean } | undefined
  }

const Stack = createNativeStackNavigator<ProfileRoutes>()

type ProfileStackNavigatorProps = {
  /** it stands in no tab: its first screen has a way back */
  standalone?: boolean
}

export function ProfileStackNavigator({ standalone = false }: ProfileStackNavigatorProps) {
  const ink = useFirstColour('textPrimary')
  const editBar = {
    background: useFirstColour('colourEditAccountHeaderBackground', 'canvas', '#FFFFFF'),
    chevron: useFirstColour('colourBackChevron', 'colourPrimary', 'primary', '#000000'),
  }
  const editColour = useFirstColour('colourEditAccountHeaderLabel', 'textPrimary', '#000000')
  const walletScreens = useWalletScreens()
  return (
    <Stack.Navigator {...withoutSwipeBack}>
      <Stack.Screen name="ProfileScreen">{() => <ProfilePreview hasBack={standalone} />}</Stack.Screen>
      {carFinderScreens(ink)}
      <Stack.Screen
        name="EditProfileScreen"
        component={ComingScreen}
        options={backBar(<PageTitle textId="EditAccount" colour={editColour} />, editBar)}
      />
      <Stack.Screen
        name="FoodAndBeverageScreen"
        component={ComingScreen}
        options={backBar(<PageTitle text="Food and Beverages" />, { chevron: ink })}
      />
      <Stack.Screen
        name="PreferencesScreen"
        component={ComingScreen}
        options={backBar(<PageTitle text="Preferences" />, { chevron: ink })}
      />
      <Stack.Screen name="AvatarScreen" component={ComingScreen} options={backBar(<PageTitle text="Avatar" />, { chevron: ink })} />
      {walletScreens}
    </Stack.Navigator>
  )
}
