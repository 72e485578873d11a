import { createContext, useContext } from 'react'

export type FirstPress = 'continue' | 'signIn'

/**
 * In apps with accounts, new guests see the first step before the store exists. The onboarding screen handles the press of its buttons once
 * it has loaded.
 */
export type FirstStepState = {
  /** true until the second step replaces it */
  isShown: boolean
  pressed?: FirstPress
  press: (what: FirstPress) => void
  /** lets the guest try again after a cancelled or failed sign-in */
  resetPress: () => void
  /** replaces the first step with the second */
  finish: () => void
}

const afterFirstStep: FirstStepState = { isShown: false, press() {}, resetPress() {}, finish() {} }

const FirstStepContext = createContext(afterFirstStep)

export const FirstStepProvider = FirstStepContext.Provider
export const useFirstStep = () => useContext(FirstStepContext)
