import type { ComponentType, ReactNode } from 'react'
import type { ImageSourcePropType } from 'react-native'
import defaultImage from '../../../assets/onboarding/onboarding_signin.webp'
import type { OnboardingStep } from '../onboardingStep'

type AccountAccessParts = { imagePath?: ImageSourcePropType; AccountAccess?: ComponentType; signInButton: ReactNode }

/** Offers to sign in. Guests can always continue without an account. */
export function accountAccessStep({ imagePath = defaultImage, AccountAccess, signInButton }: AccountAccessParts): OnboardingStep {
  const content = () => AccountAccess && <AccountAccess />
  return {
    titleId: 'OnboardingAccountAccessTitle',
    imagePath,
    OnboardingComponent: content,
    buttonText: 'OnboardingContinueAsGuest',
    stepActionsChildren: signInButton,
  }
}
