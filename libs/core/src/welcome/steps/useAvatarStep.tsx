import { useAppConfig } from '@core/brand/appConfig'
import { useZuComponents } from '@core/brand/components'
import { selectIsOnline } from '@core/state/session/connectivity'
import { setUserAvatar } from '@core/state/session/user'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import type { ImageSourcePropType } from 'react-native'
import picture from '../../../assets/onboarding/onboarding_avatar.webp'
import type { OnboardingStep } from '../onboardingStep'

/** A face for the guest. Without a network there are none, and he goes on without one. */
export function useAvatarStep(imagePath: ImageSourcePropType = picture): OnboardingStep {
  const dispatch = useAppDispatcher()
  const { avatars } = useAppConfig()
  const isOnline = useAppSelector(selectIsOnline)
  const AvatarSelect = useZuComponents('AvatarSelect')
  const content = (_: string, setValue: (value: string) => void) =>
    AvatarSelect && <AvatarSelect setValue={setValue} avatars={avatars} count={avatars.length} />
  return {
    titleId: 'OnboardingAvatar',
    descriptionId: 'OnboardingAvatarDescription',
    imagePath,
    OnboardingComponent: content,
    buttonText: 'Continue',
    buttonInactive: isOnline,
    onContinue: (address = '') => void dispatch(setUserAvatar(address)),
  }
}
