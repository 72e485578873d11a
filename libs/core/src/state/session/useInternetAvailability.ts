import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { recheckConnectivityAsync, selectConnectivityStatus } from './connectivity'

/** For screens that look different when the platform is unreachable. `isConnected` is null until the first check has finished. */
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
