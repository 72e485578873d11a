import { describeFailure } from '@core/state/store/describeFailure'
import { useAppStore } from '@core/state/store/store'
import { onPush, setBadge } from '@device/notifications'
import { useEffect } from 'react'
import { fetchAllMessagesAsync, selectUnreadCount } from './experience'

/** When a push arrives while the app is running, fetches the messages and updates the badge. */
export function useNotificationBadgeListener() {
  const { dispatch, getState } = useAppStore()
  useEffect(
    () =>
      onPush(async () => {
        try {
          await dispatch(fetchAllMessagesAsync()).unwrap()
          const count = selectUnreadCount(getState())
          // 0 would clear the tray, including this push, whose message the platform may not return yet
          if (count > 0) await setBadge(count)
        } catch (error) {
          console.warn('[Push Listener] Failed to update badge', describeFailure(error))
        }
      }),
    [dispatch, getState],
  )
}
