import { createContext, useContext } from 'react'

export type OnboardingContextValue = {
  /** what the guest has entered in this step */
  value: string
  setValue: (value: string) => void
  /** the step cannot be ended yet */
  inactive: boolean
  isFinalStep: boolean
  /** the guest has gone on, and the next step is not there yet */
  isBusy: boolean
  /** does the step's work and goes on */
  onContinue: () => void
  onFinal: () => void
  /** goes on without it */
  onSkip: () => void
}

const OnboardingContext = createContext<OnboardingContextValue | undefined>(undefined)

export const OnboardingProvider = OnboardingContext.Provider

export function useOnboardingContext(): OnboardingContextValue {
  const context = useContext(OnboardingContext)
  if (!context) throw new Error('useOnboardingContext must be used within an OnboardingProvider')
  return context
}
