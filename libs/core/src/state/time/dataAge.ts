const minute = 60_000

/** Times in ms. A component passes `now`: compiled, it keeps an answer for as long as the arguments stay the same. */
export const isTimestampExpired = (time?: number | null, maxAge = 60 * minute, now = Date.now()): boolean => !time || now - time > maxAge

export const isHomeScreenRefreshNeeded = (lastRefresh?: number | null): boolean => isTimestampExpired(lastRefresh, 5 * minute)
