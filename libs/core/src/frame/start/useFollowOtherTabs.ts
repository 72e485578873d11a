import { authUpdateAsync } from '@core/state/session/authUpdate'
import { restoreFromOtherTabs } from '@core/state/store/otherTabs'
import { useAppStore } from '@core/state/store/store'
import { appState } from '@device/appState'
import { onOtherTabWrite } from '@device/tabs'
import { useEffect } from 'react'

/**
 * Follows what the guest does in another window of the browser while they can also see this one. A tab in the background waits until they
 * return (see `useRefreshAuthOnAppState`).
 */
export function useFollowOtherTabs() {
  const store = useAppStore()
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    async function follow() {
      timer = undefined
      if (appState() === 'active' && (await restoreFromOtherTabs(store))) await store.dispatch(authUpdateAsync())
    }
    const unsubscribe = onOtherTabWrite(() => {
      // wait a moment, because most changes write several entries
      if (!timer) timer = setTimeout(follow, 50)
    })
    return () => {
      unsubscribe()
      clearTimeout(timer)
    }
  }, [store])
}
