import { setTimeout as pause } from 'node:timers/promises'
import { act } from 'react'

// about 10 s in steps of 5 ms: the process may block while it compiles a screen
const looks = 2000

/** Polls until `find` returns something truthy, and returns that. For replies and other asynchronous changes. `what` is for the error message. */
export async function waitUntil<Found>(what: string, find: () => Found) {
  const failure = new Error(`Timed out waiting until ${what}`)
  // the stack trace points to the line that waited
  Error.captureStackTrace(failure, waitUntil)
  for (let look = 0; look < looks; look++) {
    const found = find()
    if (found) return found as NonNullable<Found>
    await act(() => pause(5))
  }
  throw failure
}
