import { selectAuthState } from '@core/state/session/auth'
import { authUpdateAsync } from '@core/state/session/authUpdate'
import { syncBackgroundAuthStorage } from '@core/state/session/backgroundAuth'
import { describeFailure } from '@core/state/store/describeFailure'
import { restoreFromOtherTabs } from '@core/state/store/otherTabs'
import { type StoreApi, useAppStore } from '@core/state/store/store'
import { appState, onAppState } from '@device/appState'
import { useEffect } from 'react'
import { startLocationReporting } from './startLocationReporting'

/**
 * Refreshes the session, and its copy for background tasks, each time the app comes to the foreground. Reports the guest's location until
 * the app leaves the foreground.
 */
export function useRefreshAuthOnAppState() {
  const store = useAppStore()
  useEffect(() => {
    let stopReporting = () => {}
    const start = (refresh: Promise<void>) => {
      stopReporting = startLocationReporting(store, refresh)
    }
    if (appState() === 'active') start(refreshAuth(store))
    const unsubscribe = onAppState((now) => {
      stopReporting()
      // the guest may have signed in or out in another tab
      if (now === 'active') start(restoreFromOtherTabs(store).then(() => refreshAuth(store)))
    })
    return () => {
      unsubscribe()
      stopReporting()
    }
  }, [store])
}

async function refreshAuth({ getState, dispatch }: StoreApi) {
  // While a sign-in completes, a new session is about to start. Refreshing the old one would first load content for the anonymous guest.
  if (selectAuthState(getState()) !== 'processing') await dispatch(authUpdateAsync())
  try {
    await syncBackgroundAuthStorage(getState())
  } catch (error) {
    console.warn('[useRefreshAuthOnAppState] background auth sync failed', describeFailure(error))
  }
}
