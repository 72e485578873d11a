import { afterInteractions } from '@device/appState'
import { setChannel, showWhileActive } from '@device/notifications'
import { checkPermission } from '@device/permission'
import { useEffect } from 'react'
import { initialiseBackgroundBadgeUpdateTask } from './initialiseBackgroundBadgeUpdateTask'

/** How notifications show. Asking for the permission is onboarding's. */
export async function initialiseNotifications(): Promise<void> {
  showWhileActive({ banner: true, list: true, badge: true, sound: false })
  if ((await checkPermission('notifications')) !== 'granted') return
  // the messages describe the same channel, and a second, lower importance would stay for good
  await setChannel({ id: 'default', name: 'Default', importance: 'highest', badge: true })
}

export function useNotificationsBootstrap() {
  useEffect(() => {
    initialiseNotifications().catch(() => {})
    return afterInteractions(initialiseBackgroundBadgeUpdateTask)
  }, [])
}
