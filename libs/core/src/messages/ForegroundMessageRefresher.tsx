import { selectIsTokenExpired } from '@core/state/session/auth'
import { useAppStore } from '@core/state/store/store'
import { onAppState } from '@device/appState'
import { useEffect } from 'react'
import { fetchAllMessagesAsync } from './experience'

/** Fetches the messages whenever the app returns to the foreground. At startup, the content bootstrap does so. */
export function ForegroundMessageRefresher() {
  const { dispatch, getState } = useAppStore()
  useEffect(
    () =>
      onAppState((now) => {
        if (now === 'active' && !selectIsTokenExpired(getState())) dispatch(fetchAllMessagesAsync())
      }),
    [dispatch, getState],
  )
  return null
}
