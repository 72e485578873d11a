/** `askable`: the system will still ask; `refused`: only its settings help. */
export type Permission = 'granted' | 'askable' | 'refused' | 'unavailable'
export type Facility = 'location' | 'locationAlways' | 'notifications' | 'camera' | 'photos'

type Answer = { granted: boolean; canAskAgain: boolean }

// the packages are large and each serves a few screens, so they load with the first question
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
    // an iPhone can deliver quietly before anyone was asked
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

// not the package's `status`: Android says "denied" before anyone was asked
const asPermission = ({ granted, canAskAgain }: Answer): Permission => (granted ? 'granted' : canAskAgain ? 'askable' : 'refused')

/** Asks nobody. */
export async function checkPermission(of: Facility): Promise<Permission> {
  return asPermission(await answers[of](false))
}

export async function askPermission(of: Facility): Promise<Permission> {
  return asPermission(await answers[of](true))
}
