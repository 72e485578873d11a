const minuteMs = 60_000

/** An input for each `createSelector` that depends on the time. Otherwise, its cached result would be reused until the state changes. */
export const selectMinute = (_state: unknown, now = Date.now()): number => Math.floor(now / minuteMs)
