import { describeFailure } from '@core/state/store/describeFailure'
import { alert } from '@device/alert'
import { askPermission, checkPermission } from '@device/permission'

/**
 * Asks for the permissions to show notifications and to track the guest while the phone is locked. Returns whether the latter is granted:
 * tracking also works without notifications. Before the system asks for it, explains which option to select.
 */
export async function requestTrackingPermissions(): Promise<boolean> {
  try {
    const always = await checkPermission('locationAlways')
    if ((await checkPermission('notifications')) !== 'granted' && (await askPermission('notifications')) !== 'granted') {
      console.warn('[vevededu] Notifications denied; background tracking may be less visible on Android.')
    }
    if ((await checkPermission('location')) !== 'granted' && (await askPermission('location')) !== 'granted') return false
    if (always === 'granted') return true

    const message = 'To track your runs while your phone is locked, please select "Allow all the time" on the next screen.'
    await alert('Background Tracking', message, [{ text: 'Continue' }])
    return (await askPermission('locationAlways')) === 'granted'
  } catch (error) {
    console.error('[vevededu] Failed to request tracking permissions', describeFailure(error))
    return false
  }
}
