import { useZuComponents } from '@core/brand/components'
import { configurePushTokenAsync } from '@core/messages/experience'
import { pushDeviceTokensAsync, trackPushNotificationStateAsync } from '@core/state/session/deviceRegistration'
import { checkPerm, requestNeededPermissions } from '@core/state/session/permissions'
import { useAppDispatcher } from '@core/state/store/store'
import type { ImageSourcePropType } from 'react-native'
import defaultImage from '../../../assets/onboarding/onboarding_permissions.webp'
import type { OnboardingStep } from '../onboardingStep'

/** Explains the permissions before the phone asks for them. */
export function usePermissionsStep(imagePath: ImageSourcePropType = defaultImage): OnboardingStep {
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
      const canNotify = await checkPerm('notifications')
      if (requestNeededPermissions.fulfilled.match(outcome)) {
        // if the push token arrives later, `AppServices` sends it
        dispatch(configurePushTokenAsync())
        dispatch(pushDeviceTokensAsync())
      }
      dispatch(trackPushNotificationStateAsync(canNotify))
    },
  }
}
