import { useAppDispatcher } from '@core/state/store/store'
import { withFallbackAfter } from '@device/withFallbackAfter'
import { whileForeground } from '@widgets/whileForeground'
import { useEffect, useEffectEvent } from 'react'
import { fetchConditionsDataAsync } from '../conditions'

const minute = 60_000
const freshFor = 10 * minute
/** In ms. Without an answer by then the connection is looked at. */
const requestTimeoutMs = 100_000

/** Keeps the weather fresh for as long as somebody looks at it, and looks for a connection while there is none. */
export function useUpdateConditionsData(isConnected: boolean | null, isEnabled: boolean, recheckConnection: () => Promise<void>) {
  const dispatch = useAppDispatcher()
  const recheck = useEffectEvent(recheckConnection)

  useEffect(() => {
    async function load(): Promise<boolean> {
      if (!isConnected) {
        await recheck()
        return false
      }
      const answer = await withFallbackAfter(dispatch(fetchConditionsDataAsync()), requestTimeoutMs, undefined)
      if (!answer) recheck()
      return Boolean(answer && fetchConditionsDataAsync.fulfilled.match(answer) && answer.payload.data)
    }

    // a guest takes his phone out far more often than the weather changes
    let dueAt = 0
    function keepLoading() {
      let isOver = false
      let next: ReturnType<typeof setTimeout>
      async function loadAgain() {
        const isFresh = await load().catch(() => false)
        dueAt = Date.now() + (isFresh ? freshFor : minute)
        if (!isOver) wait()
      }
      function wait() {
        // the phone's clock may have been put back
        next = setTimeout(loadAgain, Math.min(dueAt - Date.now(), freshFor))
      }
      wait()
      return () => {
        isOver = true
        clearTimeout(next)
      }
    }

    if (isEnabled) return whileForeground(keepLoading)
  }, [dispatch, isConnected, isEnabled])
}
