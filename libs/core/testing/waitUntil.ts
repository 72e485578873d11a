import { setTimeout as pause } from 'node:timers/promises'
import { act } from 'react'

// ten seconds, in which the process may also stand still while it compiles a screen
const looks = 2000

/** Waits for what comes over the network or in steps of its own: until it holds, but not for ever. Gives what it has found. */
export async function waitUntil<Found>(what: string, find: () => Found) {
  const failure = new Error(`Waited in vain until ${what}`)
  // the failure shows the line that waited
  Error.captureStackTrace(failure, waitUntil)
  for (let look = 0; look < looks; look++) {
    const found = find()
    if (found) return found as NonNullable<Found>
    await act(() => pause(5))
  }
  throw failure
}
