// Push notifications, and the badge on the app's icon.

import { expoModule } from './expo'
import { permission } from './permission'
import type { App, Delivery, PersistedState } from './phone'

/** Returns the events of a silent push for the app's background tasks. */
export const push = ({ tasks }: PersistedState) =>
  [...tasks].flatMap(([task, { isForPushes }]): Delivery[] => (isForPushes ? [[task, { data: {}, notification: null }]] : []))

export const notifications = (app: App) => ({
  ExpoNotificationPermissionsModule: expoModule(permission(app, 'notifications')),
  ExpoPushTokenManager: expoModule({ getDevicePushTokenAsync: async () => 'token' }),
  ExpoNotificationsEmitter: expoModule({ getLastNotificationResponse: () => null }),
  ExpoNotificationsHandlerModule: expoModule({}),
  ExpoNotificationPresenter: expoModule({ async dismissAllNotificationsAsync() {} }),
  ...(app.system === 'android' && { ExpoNotificationChannelManager: expoModule({ async setNotificationChannelAsync() {} }) }),
  ExpoBadgeModule: expoModule({
    async setBadgeCountAsync(count: number) {
      const isShown = app.system === 'android' || app.persisted.allowed.has('notifications')
      if (isShown) app.persisted.badge = count
      return isShown
    },
  }),
  ExpoBackgroundNotificationTasksModule: expoModule({
    async registerTaskAsync(task: string) {
      app.persisted.tasks.set(task, { isForPushes: true })
    },
  }),
})
