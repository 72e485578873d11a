import { useZuComponents } from '@core/brand/components'
import { useOIDCAuth } from '@core/state/session/useOIDCAuth'
import { describeFailure } from '@core/state/store/describeFailure'
import type { ImageSourcePropType } from 'react-native'
import signIn from '../../../assets/onboarding/onboarding_signin.webp'
import type { OnboardingStep } from '../onboardingStep'
import { SignInButton } from './SignInButton'

/** With an account or without one: it is an offer, never a gate. */
export function useAccountAccessStep(imagePath: ImageSourcePropType = signIn): OnboardingStep {
  const AccountAccess = useZuComponents('AccountAccess')
  const { prompt } = useOIDCAuth()

  async function onSignIn() {
    try {
      const { type } = await prompt({ isSignupFlow: false })
      if (type !== 'success') throw new Error(`Auth prompt result: ${type}`)
    } catch (error) {
      console.error('[onboarding] auth prompt failed:', describeFailure(error))
      throw error
    }
  }
  const content = () => AccountAccess && <AccountAccess />
  return {
    titleId: 'OnboardingAccountAccessTitle',
    imagePath,
    OnboardingComponent: content,
    buttonText: 'OnboardingContinueAsGuest',
    stepActionsChildren: <SignInButton onSignIn={onSignIn} />,
  }
}
