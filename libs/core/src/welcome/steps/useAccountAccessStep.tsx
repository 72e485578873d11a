import { useZuComponents } from '@core/brand/components'
import type { ImageSourcePropType } from 'react-native'
import { useOnboardingContext } from '../onboardingContext'
import { accountAccessStep } from './accountAccessStep'
import { SignInButton } from './SignInButton'
import { useAccountSignIn } from './useAccountSignIn'

export const useAccountAccessStep = (imagePath?: ImageSourcePropType) =>
  accountAccessStep({ imagePath, AccountAccess: useZuComponents('AccountAccess'), signInButton: <SignIn /> })

function SignIn() {
  const { onContinue } = useOnboardingContext()
  const signIn = useAccountSignIn()
  return <SignInButton onPress={() => signIn().then((isSignedIn) => isSignedIn && onContinue())} />
}
