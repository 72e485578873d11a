const pending = new Map<string, { promise: Promise<unknown>; startedAt: number }>()

export const isInFlight = (name: string) => pending.has(name)

/**
 * Deduplicates work by name: while it runs, further callers get the same promise. After `maxAgeMs` the next caller starts it again, because
 * a request may never settle if the network drops it or the phone sleeps.
 */
export function dedupe<Result>(name: string, start: () => Promise<Result>, maxAgeMs = Number.POSITIVE_INFINITY): Promise<Result> {
  const running = pending.get(name)
  if (running && Date.now() - running.startedAt < maxAgeMs) return running.promise as Promise<Result>
  const promise = start().finally(() => {
    if (pending.get(name)?.promise === promise) pending.delete(name)
  })
  pending.set(name, { promise, startedAt: Date.now() })
  return promise
}
