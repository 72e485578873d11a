/**
 * `askable`: the system can still prompt the guest; `refused`: the guest can only change it in the system settings; `unavailable`: this
 * browser does not support it, or has no camera.
 */
export type Permission = 'granted' | 'askable' | 'refused' | 'unavailable'
export type DevicePermission = 'location' | 'locationAlways' | 'notifications' | 'camera' | 'photos'

type SystemPermission = { granted: boolean; canAskAgain: boolean }

// the packages are large and each is needed on a few screens only, so they load on first use
const requests: Record<DevicePermission, (options: { prompt: boolean }) => Promise<SystemPermission>> = {
  async location({ prompt }) {
    const location = await import('expo-location')
    return prompt ? location.requestForegroundPermissionsAsync() : location.getForegroundPermissionsAsync()
  },
  async locationAlways({ prompt }) {
    const location = await import('expo-location')
    return prompt ? location.requestBackgroundPermissionsAsync() : location.getBackgroundPermissionsAsync()
  },
  async notifications({ prompt }) {
    const notifications = await import('expo-notifications')
    const { granted, canAskAgain, ios } = await (prompt ? notifications.requestPermissionsAsync() : notifications.getPermissionsAsync())
    // iOS can deliver notifications quietly before the guest was ever asked
    return { granted: granted || ios?.status === notifications.IosAuthorizationStatus.PROVISIONAL, canAskAgain }
  },
  async camera({ prompt }) {
    const { Camera } = await import('expo-camera')
    return prompt ? Camera.requestCameraPermissionsAsync() : Camera.getCameraPermissionsAsync()
  },
  async photos({ prompt }) {
    const photos = await import('expo-image-picker')
    return prompt ? photos.requestMediaLibraryPermissionsAsync() : photos.getMediaLibraryPermissionsAsync()
  },
}

// ignores the package's `status`: on Android, that of notifications is "denied" even before the guest was ever asked
const asPermission = ({ granted, canAskAgain }: SystemPermission): Permission => (granted ? 'granted' : canAskAgain ? 'askable' : 'refused')

/** Never prompts the guest. */
export async function checkPermission(kind: DevicePermission): Promise<Permission> {
  return asPermission(await requests[kind]({ prompt: false }))
}

export async function askPermission(kind: DevicePermission): Promise<Permission> {
  return asPermission(await requests[kind]({ prompt: true }))
}
