import type { AsyncThunk } from '@reduxjs/toolkit'
import { startAppListening } from './listeners'
import { retries } from './retries'

/** From now on the action is dispatched again after each failure, until it has worked. */
// biome-ignore lint/suspicious/noExplicitAny: what it gives, and what its store is, does not matter here
export function retryUntilFulfilled(action: AsyncThunk<any, void, any>) {
  const { typePrefix } = action
  startAppListening({ actionCreator: action.fulfilled, effect: () => retries.cancel(typePrefix) })
  startAppListening({
    actionCreator: action.rejected,
    effect: (_, { dispatch }) => retries.schedule(typePrefix, () => dispatch(action())),
  })
}
