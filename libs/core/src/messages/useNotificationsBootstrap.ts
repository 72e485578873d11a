import type { AppDispatch } from '@core/frame/start/createAppStore'
import { useAppDispatcher } from '@core/state/store/store'
import { afterInteractions } from '@device/appState'
import { setChannel, showWhileActive } from '@device/notifications'
import { checkPermission } from '@device/permission'
import { useEffect } from 'react'
import { configurePushTokenAsync } from './experience'
import { initialiseBackgroundBadgeUpdateTask } from './initialiseBackgroundBadgeUpdateTask'

/** How notifications show. Asking for the permission is onboarding's. */
export async function initialiseNotifications(dispatch: AppDispatch): Promise<void> {
  showWhileActive({ banner: true, list: true, badge: true, sound: false })
  if ((await checkPermission('notifications')) !== 'granted') return
  // the messages describe the same channel, and a second, lower importance would stay for good
  await setChannel({ id: 'default', name: 'Default', importance: 'highest', badge: true })
  // without a network there was none to be had at the last start
  await dispatch(configurePushTokenAsync())
}

export function useNotificationsBootstrap() {
  const dispatch = useAppDispatcher()
  useEffect(() => {
    initialiseNotifications(dispatch).catch(() => {})
    return afterInteractions(initialiseBackgroundBadgeUpdateTask)
  }, [dispatch])
}
