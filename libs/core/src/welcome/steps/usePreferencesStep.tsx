import { lazyCore } from '@core/brand/coreComponents'
import { usePreferencesModalLogic } from '@core/profile/preferences/usePreferencesModalLogic'
import { selectActiveVenueId } from '@core/state/content/venueSelection'
import { selectCanLoadInitialContent } from '@core/state/session/auth'
import { useAppSelector } from '@core/state/store/store'
import { useEffect, useEffectEvent } from 'react'
import type { ImageSourcePropType } from 'react-native'
import picture from '../../../assets/onboarding/onboarding_preferences.webp'
import type { OnboardingStep } from '../onboardingStep'
import { SkipButton } from './SkipButton'
import { withSaveTimeout } from './withSaveTimeout'

const PreferenceItemList = lazyCore('PreferenceItemList')

/** What the guest likes. The questions come while he is busy with the steps before. */
export function usePreferencesStep(imagePath: ImageSourcePropType = picture): OnboardingStep {
  const { init, read, handleSave, isComplete, ...questionnaire } = usePreferencesModalLogic()
  const venueId = useAppSelector(selectActiveVenueId)
  const canAsk = useAppSelector(selectCanLoadInitialContent)
  // also after a pause in which the session ran out: what is answered already stays
  const ask = useEffectEvent(read)
  useEffect(() => {
    if (canAsk) ask()
  }, [canAsk])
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
      if (await withSaveTimeout(handleSave())) init()
    },
  }
}
