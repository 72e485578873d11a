const minute = 60_000

/** Times in ms. A component passes `now`: compiled, it keeps an answer for as long as the arguments stay the same. */
export const isTimestampExpired = (time?: number | null, maxAge = 60 * minute, now = Date.now()): boolean => !time || now - time > maxAge

export const isHomeScreenRefreshNeeded = (lastRefresh?: number | null): boolean => isTimestampExpired(lastRefresh, 5 * minute)

const askedAt = new Map<string, number>()

/** For what is the same in every park: who enters one need not ask for it again. */
export const noteAsked = (what: string) => void askedAt.set(what, Date.now())

/** For who only looks by: what a request lately has not brought is repeated anyway. */
export const wasAskedLately = (what: string) => !isHomeScreenRefreshNeeded(askedAt.get(what))
