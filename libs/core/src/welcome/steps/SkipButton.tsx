import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { useOnboardingContext } from '../onboardingContext'

/** For optional steps. */
export const SkipButton = () => (
  <PressableScale accessibilityRole="button" onPress={useOnboardingContext().onSkip} className="h-11 w-full items-center justify-center">
    <ZuText component="Onboarding" element="preferencesSkip" textId="OnboardingPreferencesSkip" />
  </PressableScale>
)
