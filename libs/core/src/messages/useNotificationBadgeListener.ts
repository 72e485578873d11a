import { describeFailure } from '@core/state/store/describeFailure'
import { useAppStore } from '@core/state/store/store'
import { onPush, setBadge } from '@device/notifications'
import { useEffect } from 'react'
import { fetchAllMessagesAsync, selectUnreadCount } from './experience'

/** A push while the app runs: the message behind it is fetched, and the number on the app's icon follows. */
export function useNotificationBadgeListener() {
  const { dispatch, getState } = useAppStore()
  useEffect(
    () =>
      onPush(async () => {
        try {
          await dispatch(fetchAllMessagesAsync()).unwrap()
          await setBadge(selectUnreadCount(getState()))
        } catch (error) {
          console.warn('[Push Listener] Failed to update badge', describeFailure(error))
        }
      }),
    [dispatch, getState],
  )
}
