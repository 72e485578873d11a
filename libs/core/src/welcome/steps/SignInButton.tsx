import { useLook } from '@core/brand/useLook'
import { ZuText } from '@core/ui/ZuText'
import { zuAlert } from '@core/ui/zuAlert'
import { PressableScale } from '@widgets/PressableScale'
import { accountAccessColours, accountAccessVariants } from '../accountAccessLook'
import { useOnboardingContext } from '../onboardingContext'

/** `onSignIn` ends when the guest is signed in, and fails when he has turned back. */
export function SignInButton({ onSignIn }: { onSignIn: () => Promise<void> }) {
  const { onContinue } = useOnboardingContext()
  const { colours, slot } = useLook({}, accountAccessColours, accountAccessVariants)
  const { primaryButtonBackground: ground = '#000000', primaryButtonText } = colours
  const signIn = () => onSignIn().then(onContinue, () => zuAlert('SignInErrorTitle', 'SignInErrorMessage'))
  return (
    <PressableScale
      accessibilityRole="button"
      onPress={signIn}
      className={slot.button()}
      style={{ backgroundColor: ground, borderColor: ground }}
    >
      <ZuText component="Onboarding" element="accountAccessButton" textId="OnboardingSignIn" style={{ color: primaryButtonText }} />
    </PressableScale>
  )
}
