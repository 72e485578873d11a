const minute = 60_000

/** One more input for a selector that reads the clock and remembers its answer: asked with the time, it judges anew each minute. */
export const selectMinute = (_state: unknown, now = Date.now()): number => Math.floor(now / minute)
