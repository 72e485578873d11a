import { setTimeout as pause } from 'node:timers/promises'
import { act } from 'react'

/** Waits for what comes over the network or in steps of its own: until it holds, and ten seconds at most. Gives what it has found. */
export async function until<Found>(what: string, find: () => Found) {
  const failure = new Error(`Waited in vain until ${what}`)
  // the failure shows the line that waited
  Error.captureStackTrace(failure, until)
  const end = jest.getRealSystemTime() + 10_000
  while (jest.getRealSystemTime() < end) {
    const found = find()
    if (found) return found as NonNullable<Found>
    await act(() => pause(5))
  }
  throw failure
}
