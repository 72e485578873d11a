import { setTimeout as pause } from 'node:timers/promises'
import { act } from 'react'

// about 10 s in steps of 5 ms: the process may block while it compiles a screen
const maxAttempts = 2000

/** Polls until `find` returns something truthy, and returns that. For replies and other asynchronous changes. `what` is for the error message. */
export async function waitUntil<Found>(what: string, find: () => Found) {
  const error = new Error(`Timed out waiting until ${what}`)
  // the stack trace points to the line that waited
  Error.captureStackTrace(error, waitUntil)
  for (let attempt = 0; attempt < maxAttempts; attempt++) {
    const found = find()
    if (found) return found as NonNullable<Found>
    await act(() => pause(5))
  }
  throw error
}
