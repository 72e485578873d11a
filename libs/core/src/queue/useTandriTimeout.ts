import type { AppDispatch } from '@core/frame/start/createAppStore'
import { useAppStore } from '@core/state/store/store'
import { useIsFocused } from '@react-navigation/native'
import { isRejected } from '@reduxjs/toolkit'
import { useEffect, useEffectEvent } from 'react'
import { refreshNow, schedulePoll, startPolling } from './sharedPolling'
import { selectAnsweredAt } from './tandri'
import type { Gone } from './tandriActions'
import type { Expiry } from './tandriResources'

/**
 * Fetches a resource if it is missing, and refreshes it when it expires. Returns a function that refreshes it immediately. Both do nothing
 * without a name, or while the screen is not focused.
 */
export function useTandriTimeout(resourceName: string | undefined, resource: Expiry | undefined, fetch: () => Parameters<AppDispatch>[0]) {
  const { dispatch, getState } = useAppStore()
  // a screen stays mounted while another one or another tab covers it
  const name = useIsFocused() ? resourceName : undefined
  const { expires_at, expires_in_secs, time } = resource ?? {}

  const refresh = useEffectEvent(async () => {
    const outcome: unknown = await dispatch(fetch())
    // the polling retries after an error; a resource that no longer exists is not one
    if (isRejected(outcome) && !isGone(outcome.payload)) throw outcome.error
  })

  useEffect(() => (name ? startPolling(name, () => refresh()) : undefined), [name])

  useEffect(() => {
    if (name) schedulePoll(name, { expires_at, expires_in_secs, time }, selectAnsweredAt(getState(), name))
  }, [name, expires_at, expires_in_secs, time, getState])

  return async () => {
    if (name) await refreshNow(name)
  }
}

const isGone = (payload: unknown) => (payload as Partial<Gone> | undefined)?.isGone === true
