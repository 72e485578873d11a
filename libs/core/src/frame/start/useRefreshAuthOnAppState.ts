import { MINIMUM_INTERVAL_IN_MINUTES } from '@core/location/locationIntervals'
import { selectAuthState } from '@core/state/session/auth'
import { authUpdateAsync } from '@core/state/session/authUpdate'
import { syncBackgroundAuthStorage } from '@core/state/session/backgroundAuth'
import { describeFailure } from '@core/state/store/describeFailure'
import { type StoreApi, useAppStore } from '@core/state/store/store'
import { refreshAllVenueGeofencesAsync } from '@core/venues/venue'
import { appState, onAppState } from '@device/appState'
import { checkPermission } from '@device/permission'
import { useEffect } from 'react'

/** Each time the app comes to the front: a fresh session, then what the background tasks live on. And where the guest is, now and then. */
export function useRefreshAuthOnAppState() {
  const store = useAppStore()
  useEffect(() => {
    let timer: ReturnType<typeof setInterval> | undefined
    const follow = (now: string) => {
      clearInterval(timer)
      if (now !== 'active') return
      refresh(store).catch(log('foreground refresh'))
      timer = setInterval(() => reportLocation(store), MINIMUM_INTERVAL_IN_MINUTES * 60_000)
    }
    follow(appState())
    const end = onAppState(follow)
    return () => {
      end()
      clearInterval(timer)
    }
  }, [store])
}

const log = (what: string) => (error: unknown) => console.warn(`[useRefreshAuthOnAppState] ${what} failed`, describeFailure(error))

async function refresh(store: StoreApi) {
  // who is back from the sign-in page gets his session there: with a fresh one now, all would be loaded for the guest he was
  if (selectAuthState(store.getState()) !== 'processing') await store.dispatch(authUpdateAsync())
  await syncBackgroundAuthStorage(store.getState()).catch(log('background auth sync'))
  store.dispatch(refreshAllVenueGeofencesAsync()).unwrap().catch(log('venue geofence refresh'))
  await reportLocation(store)
}

async function reportLocation(store: StoreApi) {
  try {
    if ((await checkPermission('location')) !== 'granted') return
    const { postCurrentLocation } = await import('@core/location/postCurrentLocation')
    await postCurrentLocation(store)
  } catch (error) {
    log('location post')(error)
  }
}
