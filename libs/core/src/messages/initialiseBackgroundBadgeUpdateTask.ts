import { BackgroundTaskNames } from '@core/location/backgroundTaskNames'
import { describeFailure } from '@core/state/store/describeFailure'
import { isRegistered, registerPushTask } from '@device/background'

/** Registers the task that updates the badge when a push arrives, even while the app is closed. */
export async function initialiseBackgroundBadgeUpdateTask(): Promise<void> {
  const task = BackgroundTaskNames.BackgroundBadgeUpdate
  try {
    if (await isRegistered(task)) console.log('[background-badge-update] Already registered')
    else if (await registerPushTask(task)) console.log('[background-badge-update] Registered notification background task')
  } catch (error) {
    console.error('[background-badge-update] Error during init', describeFailure(error))
  }
}
