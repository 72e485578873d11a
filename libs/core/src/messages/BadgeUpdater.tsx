import { useTimedSelector } from '@core/state/time/useTimedSelector'
import { appState, onAppState } from '@device/appState'
import { clearNotifications, setBadge } from '@device/notifications'
import { useEffect } from 'react'
import { selectUnreadCount } from './experience'

/** While the app is open, keeps the badge on its icon equal to the number of unread messages. */
export function BadgeUpdater() {
  const count = useTimedSelector(selectUnreadCount)
  useEffect(() => {
    updateBadge(count)
    return onAppState(() => updateBadge(count))
  }, [count])
  return null
}

async function updateBadge(count: number) {
  // iOS also renders the app when a push or a geofence starts it in the background: keep its notifications until the guest has seen them
  if (appState() !== 'active') return
  try {
    await setBadge(count)
    if (count > 0) return
    // a notification that stays in the tray would restore its own badge
    await clearNotifications()
    await setBadge(0)
  } catch (error) {
    console.warn('Updating notification badge error:', error)
  }
}
