import { useAppDispatcher } from '@core/state/store/store'
import { withFallbackAfter } from '@device/withFallbackAfter'
import { whileForeground } from '@widgets/whileForeground'
import { useEffect, useEffectEvent } from 'react'
import { fetchConditionsDataAsync } from '../conditions'

const minuteMs = 60_000
const refreshIntervalMs = 10 * minuteMs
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
      const result = await withFallbackAfter(dispatch(fetchConditionsDataAsync()), requestTimeoutMs, undefined)
      if (!result) recheck()
      return Boolean(result && fetchConditionsDataAsync.fulfilled.match(result) && result.payload.data)
    }

    // Not reset when the guest returns to the app: that happens far more often than the weather changes.
    let dueAt = 0
    function startLoading() {
      let isStopped = false
      let timer: ReturnType<typeof setTimeout>
      async function loadAgain() {
        const isFresh = await load().catch(() => false)
        dueAt = Date.now() + (isFresh ? refreshIntervalMs : minuteMs)
        if (!isStopped) scheduleNext()
      }
      function scheduleNext() {
        // limited, because the phone's clock may have been set back
        timer = setTimeout(loadAgain, Math.min(dueAt - Date.now(), refreshIntervalMs))
      }
      scheduleNext()
      return () => {
        isStopped = true
        clearTimeout(timer)
      }
    }

    if (isEnabled) return whileForeground(startLoading)
  }, [dispatch, isConnected, isEnabled])
}
