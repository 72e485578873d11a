import { useFirstColour } from '@core/brand/useLook'
import { selectIsSignedIn } from '@core/state/session/auth'
import { selectLoginEnabled } from '@core/state/store/app'
import { useAppSelector } from '@core/state/store/store'
import { LoginButton } from '@core/ui/LoginButton'
import { View } from 'react-native'

/** Invites guests to sign in, if the app has accounts. */
export function LoginCard({ title = '' }: { title?: string }) {
  const canLogin = useAppSelector(selectLoginEnabled)
  const isSignedIn = useAppSelector(selectIsSignedIn)
  const backgroundColor = useFirstColour('colourHomeBackground', 'colourBackground', '#ffffff')
  if (!canLogin) return null
  return (
    <View className="px-4 pt-3 pb-1" style={{ backgroundColor }}>
      {!isSignedIn && <LoginButton title={title} surface={backgroundColor} />}
    </View>
  )
}
