import { useAppDispatcher } from '@core/state/store/store'
import { orAfter } from '@device/orAfter'
import { useEffect, useEffectEvent } from 'react'
import { fetchConditionsDataAsync } from '../conditions'

const minute = 60_000
/** In ms. Without an answer by then the connection is looked at. */
const patience = 100_000

/** Keeps the weather fresh for as long as somebody looks at it, and looks for a connection while there is none. */
export function useUpdateConditionsData(isConnected: boolean | null, isEnabled: boolean, recheckConnection: () => Promise<void>) {
  const dispatch = useAppDispatcher()
  const recheck = useEffectEvent(recheckConnection)

  useEffect(() => {
    if (!isEnabled) return
    let isOver = false
    let next: ReturnType<typeof setTimeout>

    async function load(): Promise<boolean> {
      if (!isConnected) {
        await recheck()
        return false
      }
      const answer = await orAfter(dispatch(fetchConditionsDataAsync()), patience, undefined)
      if (!answer) recheck()
      return Boolean(answer && fetchConditionsDataAsync.fulfilled.match(answer) && answer.payload.data)
    }

    async function keepLoading() {
      const isFresh = await load().catch(() => false)
      if (!isOver) next = setTimeout(keepLoading, isFresh ? 10 * minute : minute)
    }

    keepLoading()
    return () => {
      isOver = true
      clearTimeout(next)
    }
  }, [dispatch, isConnected, isEnabled])
}
