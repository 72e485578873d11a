const minute = 60_000

/** For the inputs of a `createSelector` that reads the clock: without it, the result would stay the same until the state changes. */
export const selectMinute = (_state: unknown, now = Date.now()): number => Math.floor(now / minute)
