import { useVevEdeduStartup } from '@core/map/trailTracking/useVevEdeduStartup'
import { selectPushToken } from '@core/messages/experience'
import { useNotificationBadgeListener } from '@core/messages/useNotificationBadgeListener'
import { useNotificationsBootstrap } from '@core/messages/useNotificationsBootstrap'
import { selectAuthUserId, selectCanLoadInitialContent } from '@core/state/session/auth'
import { pushDeviceTokensAsync } from '@core/state/session/deviceRegistration'
import { useConnectivityDriver } from '@core/state/session/useConnectivityDriver'
import { tellOfFirstPicture } from '@core/state/store/firstPicture'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { useEffect } from 'react'
import { useAppLifecycle } from './useAppLifecycle'
import { useAuthBootstrap } from './useAuthBootstrap'
import { useRefreshAuthOnAppState } from './useRefreshAuthOnAppState'

/** What the app does for as long as it runs. */
export function AppServices() {
  useEffect(tellOfFirstPicture, [])
  useAppLifecycle()
  useConnectivityDriver()
  useAuthBootstrap()
  useRefreshAuthOnAppState()
  useVevEdeduStartup()
  useNotificationBadgeListener()
  useNotificationsBootstrap()
  usePushRegistration()
  return null
}

/** Tells the platform where to send messages for this guest. */
function usePushRegistration() {
  const dispatch = useAppDispatcher()
  const userId = useAppSelector(selectAuthUserId)
  const canSend = useAppSelector(selectCanLoadInitialContent)
  const token = useAppSelector(selectPushToken)
  // biome-ignore lint/correctness/useExhaustiveDependencies: a token that comes late has to be told as well
  useEffect(() => {
    if (userId && canSend) dispatch(pushDeviceTokensAsync())
  }, [dispatch, userId, canSend, token])
}
