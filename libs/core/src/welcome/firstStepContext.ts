import { createContext, useContext } from 'react'

export type FirstPress = 'continue' | 'signIn'

/** A new guest sees the first step before there is a store. What he presses there, the welcome does as soon as it is loaded. */
export type FirstStepState = {
  /** until the welcome goes on with the second step */
  isShown: boolean
  pressed?: FirstPress
  press: (what: FirstPress) => void
  /** the guest has turned back from the sign-in */
  stay: () => void
  leave: () => void
}

const afterIt: FirstStepState = { isShown: false, press() {}, stay() {}, leave() {} }

const FirstStepContext = createContext(afterIt)

export const FirstStepProvider = FirstStepContext.Provider
export const useFirstStep = () => useContext(FirstStepContext)
