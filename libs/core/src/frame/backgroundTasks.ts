import { defineBackgroundGeofencingTask } from '@core/venues/backgroundGeofencing'
import { defineBackgroundBadgeUpdateTask } from './badgeTask'
import { defineBackgroundLocationUpdateTask } from './locationTask'

/** The phone strikes off for good a task that it finds undefined when it wakes the app without a screen. */
export function defineBackgroundTasks() {
  defineBackgroundBadgeUpdateTask()
  defineBackgroundLocationUpdateTask()
  defineBackgroundGeofencingTask()
}
