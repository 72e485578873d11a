import { useVevEdeduStartup } from '@core/map/trailTracking/useVevEdeduStartup'
import { selectPushToken } from '@core/messages/experience'
import { useNotificationBadgeListener } from '@core/messages/useNotificationBadgeListener'
import { useNotificationsBootstrap } from '@core/messages/useNotificationsBootstrap'
import { selectAuthUserId, selectCanLoadInitialContent } from '@core/state/session/auth'
import { pushDeviceTokensAsync } from '@core/state/session/deviceRegistration'
import { checkPerm } from '@core/state/session/permissions'
import { useConnectivityDriver } from '@core/state/session/useConnectivityDriver'
import { markFirstPaint } from '@core/state/store/firstPaint'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { whenActive } from '@core/state/store/whenActive'
import { appState, onAppState } from '@device/appState'
import { supportsBackgroundTasks } from '@device/background'
import { useEffect, useState } from 'react'
import { useAppLifecycle } from './useAppLifecycle'
import { useAuthBootstrap } from './useAuthBootstrap'
import { useFollowOtherTabs } from './useFollowOtherTabs'
import { useRefreshAuthOnAppState } from './useRefreshAuthOnAppState'

/**
 * Services that run as long as the app. If the app is rendered in the background, they and their requests wait until the guest opens it.
 */
export function AppServices() {
  // in a browser, only the guest opens the app, even if its tab is in the background
  const [isOpened, setOpened] = useState(() => !supportsBackgroundTasks() || appState() !== 'background')
  useEffect(() => void whenActive().then(() => setOpened(true)), [])
  return isOpened && <Services />
}

function Services() {
  useEffect(markFirstPaint, [])
  useAppLifecycle()
  useConnectivityDriver()
  useAuthBootstrap()
  useRefreshAuthOnAppState()
  useFollowOtherTabs()
  useVevEdeduStartup()
  useNotificationBadgeListener()
  useNotificationsBootstrap()
  usePushRegistration()
  return null
}

/** Sends the push token to the platform whenever the guest, the token or the permission changes. Without permission, sends null instead. */
function usePushRegistration() {
  const dispatch = useAppDispatcher()
  const userId = useAppSelector(selectAuthUserId)
  const canSend = useAppSelector(selectCanLoadInitialContent)
  const token = useAppSelector(selectPushToken)
  const isPushAllowed = usePushPermission()
  // biome-ignore lint/correctness/useExhaustiveDependencies: a token that arrives later must be sent, too
  useEffect(() => {
    if (userId && canSend && isPushAllowed !== undefined) dispatch(pushDeviceTokensAsync())
  }, [dispatch, userId, canSend, token, isPushAllowed])
}

/** Undefined until known. Checks again when the app state changes, because the guest may have been in the phone's settings. */
function usePushPermission() {
  const [isPushAllowed, setPushAllowed] = useState<boolean>()
  useEffect(() => {
    const check = () => void checkPerm('notifications').then(setPushAllowed)
    check()
    return onAppState(check)
  }, [])
  return isPushAllowed
}
