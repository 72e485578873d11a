import { useLook } from '@core/brand/useLook'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { accountAccessColours, accountAccessVariants } from '../accountAccessLook'

export function SignInButton({ onPress }: { onPress: () => void }) {
  const { colours, classes } = useLook({}, accountAccessColours, accountAccessVariants)
  const { primaryButtonBackground: surface = '#000000', primaryButtonText } = colours
  return (
    <PressableScale
      accessibilityRole="button"
      onPress={onPress}
      className={classes.button()}
      style={{ backgroundColor: surface, borderColor: surface }}
    >
      <ZuText component="Onboarding" element="accountAccessButton" textId="OnboardingSignIn" style={{ color: primaryButtonText }} />
    </PressableScale>
  )
}
