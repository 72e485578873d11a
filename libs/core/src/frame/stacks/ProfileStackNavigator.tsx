import { useZuComponents } from '@core/brand/components'
import { useFirstColour } from '@core/brand/useLook'
import { AvatarScreen } from '@core/profile/avatar/AvatarScreen'
import { FoodAndBeverageScreen } from '@core/profile/FoodAndBeverageScreen'
import { ProfileScreen } from '@core/profile/ProfileScreen'
import { PreferencesScreen } from '@core/profile/preferences/PreferencesScreen'
import { useProfileOverrides } from '@core/profile/profileOverrides'
import { useNavigation } from '@react-navigation/native'
import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { CircularBackButton } from '@widgets/CircularBackButton'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { type CarFinderRoutes, carFinderScreens } from './carFinderScreens'
import { headerWithBack } from './headerWithBack'
import { PageTitle } from './PageTitle'
import { withoutSwipeBack } from './stackDefaults'
import { useWalletScreens, type WalletRoutes } from './walletScreens'

export type ProfileRoutes = CarFinderRoutes &
  WalletRoutes & {
    ProfileScreen: { isPreferencesModalOpen?: boolean } | undefined
    EditProfileScreen: undefined
    FoodAndBeverageScreen: undefined
    /** `isModalOpen`: the questionnaire opens together with the screen */
    PreferencesScreen: { isModalOpen: boolean } | undefined
    /** `isModalOpen`: the choice of avatars opens together with the screen */
    AvatarScreen: { isModalOpen: boolean } | undefined
  }

const Stack = createNativeStackNavigator<ProfileRoutes>()

const floatingBackButton: NativeStackNavigationOptions = {
  headerShown: true,
  headerTransparent: true,
  header: () => <FloatingBackButton />,
}

/** Goes back in this stack, or in its parent from the first screen. */
function FloatingBackButton() {
  const navigation = useNavigation()
  const { top } = useSafeAreaInsets()
  return (
    <View className="absolute left-4" style={{ top: top + 4 }}>
      <CircularBackButton onPress={() => navigation.canGoBack() && navigation.goBack()} />
    </View>
  )
}

type ProfileStackNavigatorProps = {
  /** not inside a tab, so the first screen needs a back button */
  standalone?: boolean
}

export function ProfileStackNavigator({ standalone = false }: ProfileStackNavigatorProps) {
  const foreground = useFirstColour('textPrimary')
  const editBar = {
    background: useFirstColour('colourEditAccountHeaderBackground', 'canvas', '#FFFFFF'),
    chevron: useFirstColour('colourBackChevron', 'colourPrimary', 'primary', '#000000'),
  }
  const editColour = useFirstColour('colourEditAccountHeaderLabel', 'textPrimary', '#000000')
  const walletScreens = useWalletScreens()
  const EditProfileScreen = useZuComponents('EditProfileScreen')
  const { loggedIn } = useProfileOverrides()
  return (
    <Stack.Navigator {...withoutSwipeBack}>
      <Stack.Screen name="ProfileScreen" component={ProfileScreen} options={standalone ? floatingBackButton : undefined} />
      {carFinderScreens(foreground)}
      <Stack.Screen name="EditProfileScreen" options={headerWithBack(<PageTitle textId="EditAccount" colour={editColour} />, editBar)}>
        {() =>
          EditProfileScreen && <EditProfileScreen accountDeletionConfigured={loggedIn?.menuItems?.includes('deleteAccount') ?? false} />
        }
      </Stack.Screen>
      <Stack.Screen
        name="FoodAndBeverageScreen"
        component={FoodAndBeverageScreen}
        options={headerWithBack(<PageTitle text="Food and Beverages" />, { chevron: foreground })}
      />
      <Stack.Screen
        name="PreferencesScreen"
        component={PreferencesScreen}
        options={headerWithBack(<PageTitle text="Preferences" />, { chevron: foreground })}
      />
      <Stack.Screen
        name="AvatarScreen"
        component={AvatarScreen}
        options={headerWithBack(<PageTitle text="Avatar" />, { chevron: foreground })}
      />
      {walletScreens}
    </Stack.Navigator>
  )
}
