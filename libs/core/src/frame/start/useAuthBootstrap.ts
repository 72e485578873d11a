import { selectAuthDiscovery } from '@core/state/session/auth'
import { authUpdateAsync } from '@core/state/session/authUpdate'
import { useInternetAvailability } from '@core/state/session/useInternetAvailability'
import { setAppUserId } from '@core/state/store/app'
import { retries } from '@core/state/store/retries'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { useEffect } from 'react'

/**
 * Updates the session at start, when the platform becomes reachable or unreachable, and when a session has ended. The end of a session
 * clears `discovery`, the endpoints of the identity service.
 */
export function useAuthBootstrap() {
  const dispatch = useAppDispatcher()
  const discovery = useAppSelector(selectAuthDiscovery)
  const { isConnected } = useInternetAvailability()

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs again when `discovery` or `isConnected` changes
  useEffect(() => {
    const update = async () => {
      const { success } = await dispatch(authUpdateAsync()).unwrap()
      dispatch(setAppUserId())
      if (success) retries.cancel('session')
      else retries.schedule('session', update)
    }
    update().catch(() => console.error('[AUTH] Update failed'))
  }, [dispatch, discovery, isConnected])
}
