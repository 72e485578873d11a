import { runInThisContext } from 'node:vm'
import { act } from 'react'
import { replies } from './replies'

// Jest gives tests a copy of `process.env`, but dates use the time zone of the real one
const { env } = runInThisContext('process')
const originalZone = env.TZ

// real servers need these for their replies
const doNotFake: FakeableAPI[] = ['nextTick', 'setImmediate', 'queueMicrotask']

beforeEach(() => {
  clock.setTimeZone()
  // also clears the timers of the previous test
  jest.useFakeTimers({ advanceTimers: true, doNotFake })
})

// the next test file may run in the same process, and must find the original time zone
afterAll(() => clock.setTimeZone())

/** The phone's clock. It runs at real speed until a test stops it. */
export const clock = {
  /** Skips this time: runs all timers that are due in it, and waits for pending replies. */
  pass: (ms: number) =>
    act(async () => {
      await replies.waitForPending()
      await jest.advanceTimersByTimeAsync(ms)
      await replies.waitForPending()
    }),

  /** Sets the time without running timers, as after the phone has slept. */
  set: (moment: string | number | Date) => jest.setSystemTime(new Date(moment)),

  /** Stops the clock: from then on time passes only through `pass`. Call it at the start of a test. */
  stop: () => jest.useFakeTimers({ doNotFake }),

  /** Changes the phone's time zone. Without an argument, restores the original one. */
  setTimeZone(zone = originalZone) {
    if (zone === undefined) delete env.TZ
    else env.TZ = zone
  },
}
