import { lazyCore } from '@core/brand/coreComponents'
import { usePreferencesModalLogic } from '@core/profile/preferences/usePreferencesModalLogic'
import { selectActiveVenueId } from '@core/state/content/venueSelection'
import { selectCanLoadInitialContent } from '@core/state/session/auth'
import { useAppSelector } from '@core/state/store/store'
import { withFallbackAfter } from '@device/withFallbackAfter'
import { useEffect, useEffectEvent } from 'react'
import type { ImageSourcePropType } from 'react-native'
import defaultImage from '../../../assets/onboarding/onboarding_preferences.webp'
import type { OnboardingStep } from '../onboardingStep'
import { SkipButton } from './SkipButton'

const PreferenceItemList = lazyCore('PreferenceItemList')

/** After this the next step shows, and the save continues in the background. */
const saveTimeoutMs = 4000

/** Asks for the guest's preferences. The questions load during the earlier steps. */
export function usePreferencesStep(imagePath: ImageSourcePropType = defaultImage): OnboardingStep {
  const { init, reload, handleSave, isComplete, ...questionnaire } = usePreferencesModalLogic()
  const venueId = useAppSelector(selectActiveVenueId)
  const hasSession = useAppSelector(selectCanLoadInitialContent)
  // runs again after an expired session is renewed: `reload` keeps the answers
  const loadQuestions = useEffectEvent(reload)
  useEffect(() => {
    if (hasSession) loadQuestions()
  }, [hasSession])
  const content = () => <PreferenceItemList {...questionnaire} topDescription="" venueId={venueId} isInPage />
  return {
    titleId: 'OnboardingPreferences',
    descriptionId: 'OnboardingPreferencesDescription',
    imagePath,
    OnboardingComponent: content,
    buttonText: 'Continue',
    buttonInactive: !isComplete,
    stepActionsFooter: <SkipButton />,
    async onContinue() {
      // `init` resets the form and loads the questions again
      if (await withFallbackAfter(handleSave(), saveTimeoutMs, false)) init()
    },
  }
}
