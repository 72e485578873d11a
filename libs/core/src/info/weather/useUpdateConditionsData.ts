import { useAppDispatcher } from '@core/state/store/store'
import { orAfter } from '@device/orAfter'
import { whileInFront } from '@widgets/whileInFront'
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
    async function load(): Promise<boolean> {
      if (!isConnected) {
        await recheck()
        return false
      }
      const answer = await orAfter(dispatch(fetchConditionsDataAsync()), patience, undefined)
      if (!answer) recheck()
      return Boolean(answer && fetchConditionsDataAsync.fulfilled.match(answer) && answer.payload.data)
    }

    function keepLoading() {
      let isOver = false
      let next: ReturnType<typeof setTimeout>
      async function loadAgain() {
        const isFresh = await load().catch(() => false)
        if (!isOver) next = setTimeout(loadAgain, isFresh ? 10 * minute : minute)
      }
      loadAgain()
      return () => {
        isOver = true
        clearTimeout(next)
      }
    }

    if (isEnabled) return whileInFront(keepLoading)
  }, [dispatch, isConnected, isEnabled])
}
