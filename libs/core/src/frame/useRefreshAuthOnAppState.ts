import { authUpdateAsync } from '@core/state/authUpdate'
import { syncBackgroundAuthStorage } from '@core/state/backgroundAuth'
import { describeFailure } from '@core/state/describeFailure'
import { type StoreApi, useAppStore } from '@core/state/store'
import { refreshAllVenueGeofencesAsync } from '@core/venues/venue'
import { appState, onAppState } from '@device/appState'
import { useEffect } from 'react'

/** Each time the app comes to the front: a fresh session, then what the background tasks live on. */
export function useRefreshAuthOnAppState() {
  const store = useAppStore()
  useEffect(() => {
    if (appState() === 'active') refresh(store)
    return onAppState((now) => {
      if (now === 'active') refresh(store)
    })
  }, [store])
}

const log = (what: string) => (error: unknown) => console.warn(`[useRefreshAuthOnAppState] ${what} failed`, describeFailure(error))

async function refresh({ dispatch, getState }: StoreApi) {
  await dispatch(authUpdateAsync())
  await syncBackgroundAuthStorage(getState()).catch(log('background auth sync'))
  dispatch(refreshAllVenueGeofencesAsync()).unwrap().catch(log('venue geofence refresh'))
}
