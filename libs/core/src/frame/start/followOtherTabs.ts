import { authUpdateAsync } from '@core/state/session/authUpdate'
import { restoreFromOtherTabs } from '@core/state/store/otherTabs'
import { isRestored } from '@core/state/store/sliceModule'
import { appState } from '@device/appState'
import { onOtherTabWrite } from '@device/tabs'
import type { AppStore } from './createAppStore'

/**
 * Follows what the guest does in another window of the browser while they can also see this one. A tab in the background waits until they
 * return, because each return updates the session (see `authUpdateAsync`).
 */
export function followOtherTabs(store: AppStore) {
  let isScheduled = false
  async function follow() {
    isScheduled = false
    const { auth } = store.getState()
    // a running sign-in is about to replace the session
    if (appState() !== 'active' || !isRestored(auth) || auth.state === 'processing') return
    await restoreFromOtherTabs(store)
    if (store.getState().auth.token !== auth.token) await store.dispatch(authUpdateAsync())
  }

  onOtherTabWrite(() => {
    // wait a moment, because most changes write several entries
    if (!isScheduled) setTimeout(follow, 50)
    isScheduled = true
  })
}
