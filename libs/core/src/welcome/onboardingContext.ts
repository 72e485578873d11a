import { createContext, useContext } from 'react'

export type OnboardingContextValue = {
  /** the guest's input in this step */
  value: string
  setValue: (value: string) => void
  /** disables the button until the guest has entered what the step needs */
  inactive: boolean
  isFinalStep: boolean
  /** only in the first step: the guest has pressed Continue, and the next step is still loading */
  isBusy: boolean
  /** runs the step's `onContinue`, then shows the next step */
  onContinue: () => void
  /** runs the final step's `onContinue`, then ends onboarding */
  onFinal: () => void
  /** shows the next step without running `onContinue` */
  onSkip: () => void
}

const OnboardingContext = createContext<OnboardingContextValue | undefined>(undefined)

export const OnboardingProvider = OnboardingContext.Provider

export function useOnboardingContext(): OnboardingContextValue {
  const context = useContext(OnboardingContext)
  if (!context) throw new Error('useOnboardingContext must be used within an OnboardingProvider')
  return context
}
