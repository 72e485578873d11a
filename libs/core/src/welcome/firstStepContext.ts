import { createContext, useContext } from 'react'

export type FirstPress = 'continue' | 'signIn'

/** The first step stands before the store. What is pressed there, the welcome below does as soon as it is up. */
export type FirstStepState = {
  /** until the welcome goes on with the second */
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
