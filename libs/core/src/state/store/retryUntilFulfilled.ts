import type { AsyncThunk } from '@reduxjs/toolkit'
import { startAppListening } from './listeners'
import { retries } from './retries'

/** Dispatches the thunk again after each failure until it succeeds. Call this once, when the store is set up. */
// biome-ignore lint/suspicious/noExplicitAny: the types of the result and of the store do not matter here
export function retryUntilFulfilled(action: AsyncThunk<any, void, any>) {
  const { typePrefix } = action
  startAppListening({ actionCreator: action.fulfilled, effect: () => retries.cancel(typePrefix) })
  startAppListening({
    actionCreator: action.rejected,
    effect: (_, { dispatch }) => retries.schedule(typePrefix, () => dispatch(action())),
  })
}
