/** `askable`: the system can still prompt the guest; `refused`: the guest can only change it in the system settings. */
export type Permission = 'granted' | 'askable' | 'refused' | 'unavailable'
export type Facility = 'location' | 'locationAlways' | 'notifications' | 'camera' | 'photos'

type Answer = { granted: boolean; canAskAgain: boolean }

// the packages are large and each is needed on a few screens only, so they load on first use
const answers: Record<Facility, (ask: boolean) => Promise<Answer>> = {
  async location(ask) {
    const location = await import('expo-location')
    return ask ? location.requestForegroundPermissionsAsync() : location.getForegroundPermissionsAsync()
  },
  async locationAlways(ask) {
    const location = await import('expo-location')
    return ask ? location.requestBackgroundPermissionsAsync() : location.getBackgroundPermissionsAsync()
  },
  async notifications(ask) {
    const notifications = await import('expo-notifications')
    const { granted, canAskAgain, ios } = await (ask ? notifications.requestPermissionsAsync() : notifications.getPermissionsAsync())
    // iOS can deliver notifications quietly before the guest was ever asked
    return { granted: granted || ios?.status === notifications.IosAuthorizationStatus.PROVISIONAL, canAskAgain }
  },
  async camera(ask) {
    const { Camera } = await import('expo-camera')
    return ask ? Camera.requestCameraPermissionsAsync() : Camera.getCameraPermissionsAsync()
  },
  async photos(ask) {
    const photos = await import('expo-image-picker')
    return ask ? photos.requestMediaLibraryPermissionsAsync() : photos.getMediaLibraryPermissionsAsync()
  },
}

// ignores the package's `status`: Android reports "denied" before the guest was ever asked
const asPermission = ({ granted, canAskAgain }: Answer): Permission => (granted ? 'granted' : canAskAgain ? 'askable' : 'refused')

/** Never prompts the guest. */
export async function checkPermission(of: Facility): Promise<Permission> {
  return asPermission(await answers[of](false))
}

export async function askPermission(of: Facility): Promise<Permission> {
  return asPermission(await answers[of](true))
}
