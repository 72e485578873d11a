import { useZuComponents } from '@core/brand/components'
import type { ProfileRoutes } from '@core/frame/stacks/ProfileStackNavigator'
import { selectAuthMode } from '@core/state/session/auth'
import { selectLoginEnabled } from '@core/state/store/app'
import { useAppSelector } from '@core/state/store/store'
import { ProfileHeroDefault } from '@core/ui/ProfileHeroDefault'
import type { RouteProp } from '@react-navigation/native'
import { useProfileOverrides } from './profileOverrides'

type ProfileScreenProps = { route: RouteProp<ProfileRoutes, 'ProfileScreen'> }

/** The guest's profile. A signed-in guest keeps the signed-in version when their token has expired or the phone is offline. */
export function ProfileScreen({ route }: ProfileScreenProps) {
  const ProfileScreenLoggedIn = useZuComponents('ProfileScreenLoggedIn')
  const ProfileScreenLoggedOut = useZuComponents('ProfileScreenLoggedOut')
  const { loggedIn, loggedOut, profileHeroDefault = ProfileHeroDefault } = useProfileOverrides()
  const canSignIn = useAppSelector((state) => selectLoginEnabled(state) && selectAuthMode(state) !== 'credentialed')
  if (canSignIn) {
    return (
      ProfileScreenLoggedOut && (
        <ProfileScreenLoggedOut heroImageSource={loggedOut?.hero?.imageSource ?? profileHeroDefault} config={loggedOut} />
      )
    )
  }
  return (
    ProfileScreenLoggedIn && (
      <ProfileScreenLoggedIn
        heroImageSource={loggedIn?.hero?.imageSource ?? profileHeroDefault}
        config={loggedIn}
        showModal={route.params?.isPreferencesModalOpen}
      />
    )
  )
}
