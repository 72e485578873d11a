const flights = new Map<string, Promise<unknown>>()

export const isInFlight = (name: string) => flights.has(name)

/** Whoever asks for something that is on its way already waits for that, and gets the same answer or failure. */
export function oneFlight<Result>(name: string, start: () => Promise<Result>): Promise<Result> {
  const running = flights.get(name) as Promise<Result> | undefined
  if (running) return running
  const flight = start().finally(() => flights.delete(name))
  flights.set(name, flight)
  return flight
}
