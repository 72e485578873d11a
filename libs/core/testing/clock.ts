import { runInThisContext } from 'node:vm'
import { act } from 'react'
import { replies } from './replies'

// a test gets a copy of the environment, but its dates follow the real one
const { env } = runInThisContext('process')
const zoneHere = env.TZ

// replies of real servers come by these
const doNotFake: FakeableAPI[] = ['nextTick', 'setImmediate', 'queueMicrotask']

beforeEach(() => {
  clock.travelTo()
  // also drops what the test before still waited for
  jest.useFakeTimers({ advanceTimers: true, doNotFake })
})

// the next file runs in the same process, and takes the zone that it finds there for the one at home
afterAll(() => clock.travelTo())

/** The clock of the phone. It runs along with the real one, and a test may put it elsewhere. */
export const clock = {
  /** Time passes at once: all that waits for a moment in it happens, and so do the replies that are on their way. */
  pass: (ms: number) =>
    act(async () => {
      await replies.arrive()
      await jest.advanceTimersByTimeAsync(ms)
      await replies.arrive()
    }),

  /** It is that moment all of a sudden, as after a long sleep: whoever waits goes on waiting. */
  set: (moment: string | number | Date) => jest.setSystemTime(new Date(moment)),

  /** From its start on the test alone lets time pass, to the millisecond. */
  stop: () => jest.useFakeTimers({ doNotFake }),

  /** Takes the phone to another time zone; without one, back home. */
  travelTo(zone = zoneHere) {
    if (zone === undefined) delete env.TZ
    else env.TZ = zone
  },
}
