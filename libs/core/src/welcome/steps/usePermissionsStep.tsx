import { useZuComponents } from '@core/brand/components'
import { configurePushTokenAsync } from '@core/messages/experience'
import { pushDeviceTokensAsync, trackPushNotificationStateAsync } from '@core/state/session/deviceRegistration'
import { checkPerm, requestNeededPermissions } from '@core/state/session/permissions'
import { useAppDispatcher } from '@core/state/store/store'
import type { ImageSourcePropType } from 'react-native'
import picture from '../../../assets/onboarding/onboarding_permissions.webp'
import type { OnboardingStep } from '../onboardingStep'

/** Says what the phone is going to ask, and why, before it does. */
export function usePermissionsStep(imagePath: ImageSourcePropType = picture): OnboardingStep {
  const dispatch = useAppDispatcher()
  const Permissions = useZuComponents('Permissions')
  const content = () => Permissions && <Permissions />
  return {
    titleId: 'OnboardingPermissions',
    imagePath,
    OnboardingComponent: content,
    buttonText: 'Continue',
    async onContinue() {
      const outcome = await dispatch(requestNeededPermissions())
      const mayNotify = await checkPerm('notifications')
      if (requestNeededPermissions.fulfilled.match(outcome)) {
        // `AppServices` sends a token that comes later
        dispatch(configurePushTokenAsync())
        dispatch(pushDeviceTokensAsync())
      }
      dispatch(trackPushNotificationStateAsync(mayNotify))
    },
  }
}
