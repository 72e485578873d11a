const flights = new Map<string, { answer: Promise<unknown>; began: number }>()

export const isInFlight = (name: string) => flights.has(name)

/**
 * Deduplicates work by name: while it runs, further callers get the same promise. After `maxAgeMs` the next caller starts it again, because
 * a request may never settle if the network drops it or the phone sleeps.
 */
export function dedupe<Result>(name: string, start: () => Promise<Result>, maxAgeMs = Number.POSITIVE_INFINITY): Promise<Result> {
  const running = flights.get(name)
  if (running && Date.now() - running.began < maxAgeMs) return running.answer as Promise<Result>
  const answer = start().finally(() => {
    if (flights.get(name)?.answer === answer) flights.delete(name)
  })
  flights.set(name, { answer, began: Date.now() })
  return answer
}
