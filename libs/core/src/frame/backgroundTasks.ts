import { BackgroundTaskNames } from '@core/venues/backgroundTaskNames'
import { defineFenceTask, defineFixTask, definePushTask } from '@device/background'

// The phone strikes off for good a task that it finds undefined when it wakes the app without a screen.
// Nothing registers these three yet, so they have no work.

export const defineBackgroundBadgeUpdateTask = () => definePushTask(BackgroundTaskNames.BackgroundBadgeUpdate, async () => {})

export const defineBackgroundLocationUpdateTask = () => defineFixTask(BackgroundTaskNames.BackgroundLocationUpdate, async () => {})

export const defineBackgroundGeofencingTask = () => defineFenceTask(BackgroundTaskNames.BackgroundGeofencing, async () => {})
