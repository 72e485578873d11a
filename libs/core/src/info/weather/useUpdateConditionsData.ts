import { useAppDispatcher } from '@core/state/store/store'
import { withFallbackAfter } from '@device/withFallbackAfter'
import { whileForeground } from '@widgets/whileForeground'
import { useEffect, useEffectEvent } from 'react'
import { fetchConditionsDataAsync } from '../conditions'

const minute = 60_000
const freshFor = 10 * minute
/** Checks the connection if there is no response after this time. */
const requestTimeoutMs = 100_000

/** Reloads the weather regularly while the app is in the foreground. While offline, checks the connection instead. */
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

    // kept while the app is in the background: guests return to the app far more often than the weather changes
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
        // limited, because the phone's clock may have been set back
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
