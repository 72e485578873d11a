import { useAppConfig } from '@core/brand/appConfig'
import { useZuComponents } from '@core/brand/components'
import { preloadComponent } from '@core/brand/lazyComponent'
import { useAvatarBaseUrl } from '@core/profile/avatar/useAvatarBaseUrl'
import { selectIsOnline } from '@core/state/session/connectivity'
import { setUserAvatar } from '@core/state/session/user'
import { useAppDispatcher, useAppSelector, useAppStore } from '@core/state/store/store'
import { waitForNetworkIdle } from '@device/withTimeout'
import { prefetchImages } from '@widgets/prefetchImages'
import { useEffect, useEffectEvent } from 'react'
import type { ImageSourcePropType } from 'react-native'
import defaultImage from '../../../assets/onboarding/onboarding_avatar.webp'
import type { OnboardingStep } from '../onboardingStep'

/** Lets the guest choose an avatar. Offline there are none to choose from, so the guest can continue without one. */
export function useAvatarStep(imagePath: ImageSourcePropType = defaultImage): OnboardingStep {
  const dispatch = useAppDispatcher()
  const { avatars } = useAppConfig()
  const isOnline = useAppSelector(selectIsOnline)
  const AvatarSelect = useZuComponents('AvatarSelect')
  usePreloadedAvatars()
  const content = (_: string, setValue: (value: string) => void) =>
    AvatarSelect && <AvatarSelect setValue={setValue} avatars={avatars} count={avatars.length} />
  return {
    titleId: 'OnboardingAvatar',
    descriptionId: 'OnboardingAvatarDescription',
    imagePath,
    OnboardingComponent: content,
    buttonText: 'Continue',
    buttonInactive: isOnline,
    onContinue: (url = '') => void dispatch(setUserAvatar(url)),
  }
}

/** Preloads the avatars and their component during the earlier steps. */
function usePreloadedAvatars() {
  const { avatars } = useAppConfig()
  const { getState } = useAppStore()
  const isOnline = useAppSelector(selectIsOnline)
  const AvatarSelect = useZuComponents('AvatarSelect')
  const { getAvatarUrl } = useAvatarBaseUrl()
  const preloadAll = useEffectEvent(async () => {
    preloadComponent(AvatarSelect)
    await waitForNetworkIdle(8000)
    for (const avatar of avatars) if (selectIsOnline(getState())) await prefetchImages([getAvatarUrl(avatar)])
  })
  useEffect(() => {
    if (isOnline) preloadAll()
  }, [isOnline])
}
