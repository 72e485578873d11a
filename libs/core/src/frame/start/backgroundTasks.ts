import { defineBackgroundGeofencingTask } from '@core/location/backgroundGeofencing'
import { defineBackgroundLocationUpdateTask } from '@core/location/locationTask'
import { defineBackgroundBadgeUpdateTask } from '@core/messages/badgeTask'

/** The phone strikes off for good a task that it finds undefined when it wakes the app without a screen. */
export function defineBackgroundTasks() {
  defineBackgroundBadgeUpdateTask()
  defineBackgroundLocationUpdateTask()
  defineBackgroundGeofencingTask()
}
