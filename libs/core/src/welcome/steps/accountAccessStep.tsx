import type { ComponentType, ReactNode } from 'react'
import type { ImageSourcePropType } from 'react-native'
import signInPicture from '../../../assets/onboarding/onboarding_signin.webp'
import type { OnboardingStep } from '../onboardingStep'

type Parts = { imagePath?: ImageSourcePropType; AccountAccess?: ComponentType; signInButton: ReactNode }

/** Offers to sign in. Guests can always continue without an account. */
export function accountAccessStep({ imagePath = signInPicture, AccountAccess, signInButton }: Parts): OnboardingStep {
  const content = () => AccountAccess && <AccountAccess />
  return {
    titleId: 'OnboardingAccountAccessTitle',
    imagePath,
    OnboardingComponent: content,
    buttonText: 'OnboardingContinueAsGuest',
    stepActionsChildren: signInButton,
  }
}
