import type { ComponentType, ReactNode } from 'react'
import type { ImageSourcePropType } from 'react-native'
import signInPicture from '../../../assets/onboarding/onboarding_signin.webp'
import type { OnboardingStep } from '../onboardingStep'

type Parts = { imagePath?: ImageSourcePropType; AccountAccess?: ComponentType; signInButton: ReactNode }

/** With an account or without one: it is an offer, never a gate. */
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
