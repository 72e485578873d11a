const minuteMs = 60_000

/** Pass this as an input to each `createSelector` that depends on the time. Otherwise its cached result stays until the state changes. */
export const selectMinute = (_state: unknown, now = Date.now()): number => Math.floor(now / minuteMs)
