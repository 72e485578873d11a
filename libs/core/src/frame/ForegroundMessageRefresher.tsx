import { fetchAllMessagesAsync } from '@core/home/experience'
import { useAppDispatcher } from '@core/state/store'
import { onAppState } from '@device/appState'
import { useEffect } from 'react'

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
