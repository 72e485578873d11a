import { h3, h4, subtitle1 } from '@core/brand/typeScale'
import { useFirstColour } from '@core/brand/useLook'
import { selectAuthMode } from '@core/state/session/auth'
import { useOIDCAuth } from '@core/state/session/useOIDCAuth'
import { selectAccountProfileLoaded, selectUserName } from '@core/state/session/user'
import { useAppSelector } from '@core/state/store/store'
import { LoginButton } from '@core/ui/LoginButton'
import { ScreenBar } from '@core/ui/ScreenBar'
import { useNavigation } from '@react-navigation/native'
import { Hills } from '@widgets/Hills'
import { PressableScale } from '@widgets/PressableScale'
import { CarProfileIcon } from 'phosphor-react-native/src/icons/CarProfile'
import { Text, View } from 'react-native'

/** The way in and out of an account, until the profile comes. */
export function ProfilePreview({ hasBack }: { hasBack: boolean }) {
  const navigation = useNavigation()
  const { logout } = useOIDCAuth()
  const isAccount = useAppSelector(selectAuthMode) === 'credentialed'
  const isLoaded = useAppSelector(selectAccountProfileLoaded)
  const name = useAppSelector(selectUserName)
  const ink = useFirstColour('textPrimary')
  const hills = useFirstColour('primary') ?? '#000000'
  return (
    <View className="flex-1 bg-canvas">
      <Hills colour={hills} />
      <ScreenBar chevron={ink} onBack={hasBack ? navigation.goBack : undefined}>
        <Text accessibilityRole="header" className={`${h4} text-textPrimary`}>
          Profile
        </Text>
      </ScreenBar>
      <View className="flex-1 items-center justify-center gap-2 pb-24">
        {isAccount ? (
          <>
            <Text className={`${h3} text-textPrimary`}>Welcome{isLoaded && name ? `, ${name}` : ''}</Text>
            <PressableScale accessibilityRole="button" onPress={logout} className="h-11 justify-center px-4">
              <Text className={`${subtitle1} text-textPrimary underline`}>Log out</Text>
            </PressableScale>
          </>
        ) : (
          <LoginButton title="Your profile" />
        )}
        <PressableScale
          accessibilityRole="button"
          onPress={() => navigation.navigate('CarFinderScreen')}
          className="mt-6 h-12 flex-row items-center gap-3 px-4"
        >
          <CarProfileIcon size={24} color={ink} />
          <Text className={`${subtitle1} text-textPrimary`}>Car Finder</Text>
        </PressableScale>
      </View>
    </View>
  )
}
