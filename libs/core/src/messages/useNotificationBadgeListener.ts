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
          const count = selectUnreadCount(getState())
          // a 0 empties the tray, and with it goes the push, whose own message may not be there yet
          if (count > 0) await setBadge(count)
        } catch (error) {
          console.warn('[Push Listener] Failed to update badge', describeFailure(error))
        }
      }),
    [dispatch, getState],
  )
}
