import { useAppConfig } from '@core/brand/appConfig'
import { useOnboardingOverrides } from './onboardingOverrides'
import type { OnboardingStep } from './onboardingStep'
import { stepOrder } from './stepOrder'
import { useAccountAccessStep } from './steps/useAccountAccessStep'
import { useAvatarStep } from './steps/useAvatarStep'
import { useFinalStep } from './steps/useFinalStep'
import { useNameStep } from './steps/useNameStep'
import { usePermissionsStep } from './steps/usePermissionsStep'
import { usePreferencesStep } from './steps/usePreferencesStep'

/** The onboarding steps, in order. */
export function useOnboardingScreenConfig(): OnboardingStep[] {
  const { imagePaths = {}, OnboardingStar } = useOnboardingOverrides()
  const steps = {
    accountAccess: useAccountAccessStep(imagePaths.name),
    name: useNameStep(imagePaths.name),
    avatar: useAvatarStep(imagePaths.avatar),
    permissions: usePermissionsStep(imagePaths.permissions),
    preferences: usePreferencesStep(imagePaths.preferences),
    final: useFinalStep(imagePaths.final, OnboardingStar),
  }
  return stepOrder(useAppConfig()).map((name) => steps[name])
}
