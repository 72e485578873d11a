import { selectUserName } from '@core/state/session/user'
import { useAppSelector } from '@core/state/store/store'
import { ZuText } from '@core/ui/ZuText'
import type { ComponentType } from 'react'
import { type ImageSourcePropType, View } from 'react-native'
import defaultImage from '../../../assets/onboarding/onboarding_final.webp'
import type { OnboardingStep } from '../onboardingStep'

export function useFinalStep(
  imagePath: ImageSourcePropType = defaultImage,
  Star?: ComponentType<{ width?: number; height?: number }>,
): OnboardingStep {
  const content = () => (
    <View className="w-full items-center p-4">
      <ZuText component="Onboarding" element="finalOnboarding" textId="OnboardingFinalDescription" style={{ textAlign: 'center' }} />
    </View>
  )
  return {
    titleId: 'OnboardingFinal',
    titleAddOn: useAppSelector(selectUserName),
    imagePath,
    heroOverlay: Star && (
      <View
        className="absolute top-32 z-30 h-24 w-24 items-center justify-center self-center overflow-hidden"
        style={{ pointerEvents: 'none' }}
      >
        <Star width={48} height={48} />
      </View>
    ),
    OnboardingComponent: content,
    buttonText: 'OnboardingFinalButton',
  }
}
