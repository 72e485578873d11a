import { useTimedSelector } from '@core/state/time/useTimedSelector'
import { appState, onAppState } from '@device/appState'
import { clearNotifications, setBadge } from '@device/notifications'
import { useEffect } from 'react'
import { selectUnreadCount } from './experience'

/** Keeps the number on the app's icon equal to the messages not read yet. */
export function BadgeUpdater() {
  const count = useTimedSelector(selectUnreadCount)
  useEffect(() => {
    updateBadge(count)
    return onAppState(() => updateBadge(count))
  }, [count])
  return null
}

async function updateBadge(count: number) {
  // an iPhone also draws the app that a push or a fence has started, and the tray would be empty before anybody has seen it
  if (appState() !== 'active') return
  try {
    await setBadge(count)
    if (count > 0) return
    // a notification that stays in the tray brings its own number back
    await clearNotifications()
    await setBadge(0)
  } catch (error) {
    console.warn('Updating notification badge error:', error)
  }
}
