const flights = new Map<string, { answer: Promise<unknown>; began: number }>()

export const isInFlight = (name: string) => flights.has(name)

/**
 * Whoever asks for something that is on its way already waits for that, and gets the same answer or failure. After `maxAgeMs`, in ms,
 * nobody joins any more: what a network has swallowed, or a phone has slept over, would keep the next one waiting too.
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
