import { defineBackgroundGeofencingTask } from '@core/location/backgroundGeofencing'
import { defineBackgroundLocationUpdateTask } from '@core/location/locationTask'
import { defineBackgroundBadgeUpdateTask } from '@core/messages/badgeTask'

/** Must run at every start, also in the background: the phone permanently removes tasks that are not defined then. */
export function defineBackgroundTasks() {
  defineBackgroundBadgeUpdateTask()
  defineBackgroundLocationUpdateTask()
  defineBackgroundGeofencingTask()
}
