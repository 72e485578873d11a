import type { AppDispatch } from '@core/frame/start/createAppStore'
import { useAppDispatcher } from '@core/state/store/store'
import { afterInteractions, onAppState } from '@device/appState'
import { setChannel, showWhileActive } from '@device/notifications'
import { checkPermission } from '@device/permission'
import { useEffect } from 'react'
import { configurePushTokenAsync } from './experience'
import { initialiseBackgroundBadgeUpdateTask } from './initialiseBackgroundBadgeUpdateTask'

/** Configures notifications, and gets the push token if the guest has allowed them. Onboarding asks for the permission. */
export async function initialiseNotifications(dispatch: AppDispatch): Promise<void> {
  showWhileActive({ banner: true, list: true, badge: true, sound: false })
  if ((await checkPermission('notifications')) !== 'granted') return
  // the same channel and importance as in `experience.ts`: Android never raises a lower importance again
  await setChannel({ id: 'default', name: 'Default', importance: 'highest', badge: true })
  await dispatch(configurePushTokenAsync())
}

export function useNotificationsBootstrap() {
  const dispatch = useAppDispatcher()
  useEffect(() => {
    const initialise = () => void initialiseNotifications(dispatch).catch(() => {})
    initialise()
    // the guest may have allowed notifications in the phone's settings
    return onAppState((now) => {
      if (now === 'active') initialise()
    })
  }, [dispatch])
  useEffect(() => afterInteractions(initialiseBackgroundBadgeUpdateTask), [])
}
