import { useZuBrand } from '@core/brand/brand'
import type { ComponentType } from 'react'
import type { ImageSourcePropType } from 'react-native'

/** A brand's settings for onboarding, in `overrides.onboardingOverrides`. */
export type OnboardingOverrides = {
  /** `name` is also the image of the sign-in step */
  imagePaths?: Partial<Record<'name' | 'avatar' | 'permissions' | 'preferences' | 'final', ImageSourcePropType>>
  /** shown over the image of the final step */
  OnboardingStar?: ComponentType<{ width?: number; height?: number }>
}

export const useOnboardingOverrides = () => (useZuBrand().overrides?.onboardingOverrides ?? {}) as OnboardingOverrides
