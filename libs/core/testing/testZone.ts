import { runInThisContext } from 'node:vm'

// a test gets a copy of the environment, but the clock follows the real one
const { env } = runInThisContext('process')
const zoneHere = env.TZ

/** Takes the phone to another time zone; without one, back home. */
export function travelTo(zone = zoneHere) {
  if (zone === undefined) delete env.TZ
  else env.TZ = zone
}
