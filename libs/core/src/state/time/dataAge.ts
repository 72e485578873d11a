const minuteMs = 60_000

/**
 * Times are in ms. Components must pass `now`, because React Compiler caches the result for the same arguments. A time far in the future
 * also counts as expired: the phone's clock has been set back since.
 */
export const isTimestampExpired = (time?: number | null, maxAgeMs = 60 * minuteMs, now = Date.now()): boolean =>
  !time || Math.abs(now - time) > maxAgeMs

export const isHomeScreenRefreshNeeded = (lastRefresh?: number | null): boolean => isTimestampExpired(lastRefresh, 5 * minuteMs)

const requestedAt = new Map<string, number>()

/** Records that data was requested which is the same in every venue, such as the guest's tickets. */
export const markRequested = (dataName: string) => void requestedAt.set(dataName, Date.now())

/** Whether this was requested in the last five minutes. Failed requests count as well, because they are retried automatically. */
export const wasRequestedRecently = (dataName: string) => !isHomeScreenRefreshNeeded(requestedAt.get(dataName))
