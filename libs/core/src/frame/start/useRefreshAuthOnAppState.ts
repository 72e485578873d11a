import { selectAuthState } from '@core/state/session/auth'
import { authUpdateAsync } from '@core/state/session/authUpdate'
import { syncBackgroundAuthStorage } from '@core/state/session/backgroundAuth'
import { describeFailure } from '@core/state/store/describeFailure'
import { type StoreApi, useAppStore } from '@core/state/store/store'
import { appState, onAppState } from '@device/appState'
import { useEffect } from 'react'
import { startLocationReporting } from './startLocationReporting'

/** Each time the app comes to the front: a fresh session, also for the background tasks. Then the guest is followed until he leaves. */
export function useRefreshAuthOnAppState() {
  const store = useAppStore()
  useEffect(() => {
    let leaveGuest = () => {}
    const meet = (now: string) => {
      leaveGuest()
      if (now === 'active') leaveGuest = startLocationReporting(store, refreshAuth(store))
    }
    meet(appState())
    const end = onAppState(meet)
    return () => {
      end()
      leaveGuest()
    }
  }, [store])
}

async function refreshAuth({ getState, dispatch }: StoreApi) {
  // A guest who comes back from the sign-in page is about to get a new session. With the old one refreshed, all would load for who he was.
  if (selectAuthState(getState()) !== 'processing') await dispatch(authUpdateAsync())
  try {
    await syncBackgroundAuthStorage(getState())
  } catch (error) {
    console.warn('[useRefreshAuthOnAppState] background auth sync failed', describeFailure(error))
  }
}
