import { useAppConfig } from '@core/brand/appConfig'
import { useZuComponents } from '@core/brand/components'
import { lazyCore } from '@core/brand/coreComponents'
import { OnboardingSvgHeader } from '@core/ui/OnboardingSvgHeader'
import { openSignInWindow } from '@device/signInWindow'
import { animateTo } from '@widgets/animateTo'
import { useRef, useState } from 'react'
import { Animated } from 'react-native'
import { AccountAccess } from './AccountAccess'
import { useFirstStep } from './firstStepContext'
import { useOnboardingOverrides } from './onboardingOverrides'
import { stepOrder } from './stepOrder'
import { accountAccessStep } from './steps/accountAccessStep'
import { SignInButton } from './steps/SignInButton'
import { WelcomePage } from './WelcomePage'

// bundled with this page: the chunk with all components loads later
lazyCore.provide({ AccountAccess, OnboardingSvgHeader })

/** The first onboarding step, where guests can sign in. Only for apps with accounts. Renders before the store exists. */
export function FirstStep() {
  const { pressed, press } = useFirstStep()
  const { imagePaths = {} } = useOnboardingOverrides()
  const [opacity] = useState(() => new Animated.Value(1))
  const isLeaving = useRef(false)
  function continueAsGuest() {
    if (isLeaving.current) return
    isLeaving.current = true
    animateTo(opacity, 0, 150).start(() => press('continue'))
  }
  function signIn() {
    if (isLeaving.current) return
    // browsers open a window only during the press, and the code for the sign-in may still be loading
    openSignInWindow()
    press('signIn')
  }
  const step = accountAccessStep({
    imagePath: imagePaths.name,
    AccountAccess: useZuComponents('AccountAccess'),
    signInButton: <SignInButton onPress={signIn} />,
  })
  const flow = {
    value: '',
    setValue() {},
    isBusy: pressed === 'continue',
    onContinue: continueAsGuest,
    onSkip: continueAsGuest,
    onFinal: continueAsGuest,
  }
  return <WelcomePage step={step} number={1} count={stepOrder(useAppConfig()).length} opacity={opacity} flow={flow} />
}
