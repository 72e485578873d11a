import { useAppConfig } from '@core/brand/appConfig'
import { useZuBrand } from '@core/brand/brand'
import { selectLoginEnabled } from '@core/state/store/app'
import { useAppSelector } from '@core/state/store/store'
import type { ComponentType } from 'react'
import type { ImageSourcePropType } from 'react-native'
import type { OnboardingStep } from './onboardingStep'
import { useAccountAccessStep } from './steps/useAccountAccessStep'
import { useAvatarStep } from './steps/useAvatarStep'
import { useFinalStep } from './steps/useFinalStep'
import { useNameStep } from './steps/useNameStep'
import { usePermissionsStep } from './steps/usePermissionsStep'
import { usePreferencesStep } from './steps/usePreferencesStep'

/** What a brand says of the welcome, under `overrides.onboardingOverrides`. */
export type OnboardingOverrides = {
  imagePaths?: Partial<Record<'name' | 'avatar' | 'permissions' | 'preferences' | 'final', ImageSourcePropType>>
  OnboardingStar?: ComponentType<{ width?: number; height?: number }>
}

export const useOnboardingOverrides = () => (useZuBrand().overrides?.onboardingOverrides ?? {}) as OnboardingOverrides

/** The steps of the welcome, in their order. */
export function useOnboardingScreenConfig(): OnboardingStep[] {
  const { imagePaths = {}, OnboardingStar } = useOnboardingOverrides()
  const canLogin = useAppSelector(selectLoginEnabled)
  const hasAvatars = useAppConfig().avatars.length > 0

  const accountAccess = useAccountAccessStep(imagePaths.name)
  const name = useNameStep(imagePaths.name)
  const avatar = useAvatarStep(imagePaths.avatar)
  const permissions = usePermissionsStep(imagePaths.permissions)
  const preferences = usePreferencesStep(imagePaths.preferences)
  const final = useFinalStep(imagePaths.final, OnboardingStar)
  return [...(canLogin ? [accountAccess] : []), name, ...(hasAvatars ? [avatar] : []), permissions, preferences, final]
}
