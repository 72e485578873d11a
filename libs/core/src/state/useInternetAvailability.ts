import { recheckConnectivityAsync, selectConnectivityStatus } from './connectivity'
import { useAppDispatcher, useAppSelector } from './store'

/** For screens that show something else without the platform. `isConnected` is null until the first answer. */
export function useInternetAvailability() {
  const dispatch = useAppDispatcher()
  const status = useAppSelector(selectConnectivityStatus)
  return {
    status,
    isConnected: status === 'unknown' ? null : status === 'online',
    isLoading: status === 'unknown',
    recheckConnection: async () => {
      await dispatch(recheckConnectivityAsync())
    },
  }
}
