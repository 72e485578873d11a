import type { RootState } from '@core/frame/start/createAppStore'
import { useAppSelector } from '@core/state/store/store'
import { useNow } from '@events/times/now'
import { shallowEqual } from 'react-redux'

/** For selectors that depend on the time: a plain selector does not run again until the state changes. Compares lists by their items. */
export function useTimedSelector<Result>(select: (state: RootState, now: number) => Result): Result {
  const now = useNow().getTime()
  return useAppSelector((state) => select(state, now), shallowEqual)
}
