import type { RootState } from '@core/frame/start/createAppStore'
import { useAppSelector } from '@core/state/store/store'
import { useNow } from '@events/times/now'
import { shallowEqual } from 'react-redux'

/** For what the clock changes as well: a plain selector is not asked again while the store rests. A list stays the same while its entries do. */
export function useTimedSelector<Result>(select: (state: RootState, now: number) => Result): Result {
  const now = useNow().getTime()
  return useAppSelector((state) => select(state, now), shallowEqual)
}
