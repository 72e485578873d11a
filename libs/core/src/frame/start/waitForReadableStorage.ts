import { whenActive } from '@core/state/store/whenActive'
import { appState } from '@device/appState'
import { getItem } from '@device/keyValue'

/**
 * After a restart of the phone, iOS can start the app in the background before the phone is first unlocked. Every read fails until then, so
 * the app would start without its persisted state and later overwrite it. In the foreground, the phone is always unlocked.
 */
export async function waitForReadableStorage(): Promise<void> {
  if (appState() !== 'active') await getItem('persist:permissions').catch(whenActive)
}
