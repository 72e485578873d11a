import { useAppDispatcher } from '@core/state/store/store'
import { onAppState } from '@device/appState'
import { useEffect } from 'react'
import { fetchAllMessagesAsync } from './experience'

/** Fetches the messages each time the app comes to the front; the first time the content bootstrap does it. */
export function ForegroundMessageRefresher() {
  const dispatch = useAppDispatcher()
  useEffect(
    () =>
      onAppState((now) => {
        if (now === 'active') dispatch(fetchAllMessagesAsync())
      }),
    [dispatch],
  )
  return null
}
