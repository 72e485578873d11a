import { randomUUID } from 'node:crypto'
import type { Park, Place } from './data/parks/park'
import { parks } from './data/parks/parkOf'

export const queueRides = ({ places }: Park) => places.filter(({ queue }) => queue)
export const queueParks = parks.filter((park) => queueRides(park).length)

const minute = 60_000

type Phase = 'waiting' | 'ready' | 'expiring' | 'expired'
const phases: Phase[] = ['waiting', 'ready', 'expiring']

export type Reservation = {
  id: string
  ride: Place
  guests: number
  /** one ride that was bought singly: it is ready at once, and stands beside the others */
  isOneShot: boolean
  /** when each phase is over, in ms since 1970 */
  ends: number[]
  /** what its QR code says */
  code: string
  /** how it ended before its time */
  over?: 'used' | 'cancelled'
}

export type Pass = { id: string; isActive: boolean }

/** A guest in one park. */
export type QueueGuest = { passes: Pass[]; reservations: Reservation[]; basket: { ride: Place; guests: number }[] }

const guests = new Map<string, QueueGuest>()

export function queueGuest(park: Park, guestId: string): QueueGuest {
  const name = `${park.id} ${guestId}`
  const guest = guests.get(name) ?? { passes: [], reservations: [], basket: [] }
  guests.set(name, guest)
  return guest
}

/** What a guest has bought without an account is that of the one he signs in with. */
export function handOverPasses(fromId: string, toId: string) {
  for (const park of queueParks) {
    const [from, to] = [queueGuest(park, fromId), queueGuest(park, toId)]
    to.passes.push(...from.passes.splice(0))
    to.reservations.unshift(...from.reservations.splice(0))
  }
}

export const activeIn = ({ passes }: QueueGuest) => passes.filter(({ isActive }) => isActive).length

/** Rides that stand still, and since when. */
const stopped = new Map<string, number>(
  parks.flatMap(({ places }) => places.filter(({ wait }) => wait === 'HOLD').map(({ id }) => [id, 0] as const)),
)

export const isStopped = ({ id }: Place) => stopped.has(id)

/** Time stands still for whoever is ready at a ride that does. */
function timeOf({ ride, ends: [readyAt = 0] }: Reservation) {
  const stoppedAt = stopped.get(ride.id)
  const now = Date.now()
  return stoppedAt === undefined || now < readyAt ? now : Math.max(stoppedAt, readyAt)
}

const phaseOf = (reservation: Reservation) => phases[reservation.ends.findIndex((end) => end > timeOf(reservation))] ?? 'expired'

export function stateOf(reservation: Reservation) {
  const phase = phaseOf(reservation)
  if (reservation.over) return reservation.over
  return isStopped(reservation.ride) && (phase === 'ready' || phase === 'expiring') ? 'on_hold' : phase
}

export const isLive = (reservation: Reservation) => ['waiting', 'ready', 'expiring', 'on_hold'].includes(stateOf(reservation))

/** In ms; nothing while only the ride itself can change something. */
export function untilNextChange(reservation: Reservation) {
  const end = reservation.ends.find((time) => time > timeOf(reservation))
  return end && isLive(reservation) && stateOf(reservation) !== 'on_hold' ? end - Date.now() : undefined
}

/** Also a ride without a line is some steps away. */
const leastWait = 6000
const readyFor = 30 * minute
const expiringFor = 5 * minute

export function reserve(guest: QueueGuest, ride: Place, party: number, isOneShot = false) {
  const wait = isOneShot ? 0 : Math.max(leastWait, typeof ride.wait === 'number' ? ride.wait * minute : 0)
  const readyAt = Date.now() + wait
  const id = randomUUID()
  // the newest stands first
  guest.reservations.unshift({
    id,
    ride,
    guests: party,
    isOneShot,
    ends: [readyAt, readyAt + readyFor - expiringFor, readyAt + readyFor],
    code: `RIDE-${id.slice(0, 8).toUpperCase()}`,
  })
}

const liveAt = (ride: Place) =>
  [...guests.values()].flatMap(({ reservations }) => reservations).filter((each) => each.ride.id === ride.id && isLive(each))

/** Moves what is still to come for a guest: later, or with a negative time nearer. */
const moveEnds = (reservation: Reservation, ms: number) => {
  reservation.ends = reservation.ends.map((end) => (end > timeOf(reservation) ? end + ms : end))
}

/** Who was ready when it stopped has all of his time left. */
export function stopOrStart(ride: Place) {
  if (!isStopped(ride)) return void stopped.set(ride.id, Date.now())
  for (const reservation of liveAt(ride)) if (stateOf(reservation) === 'on_hold') moveEnds(reservation, Date.now() - timeOf(reservation))
  stopped.delete(ride.id)
}

/** No reply lives longer: whoever looks has learned of a change before it comes. */
export const longestReply = 15_000

/** Whatever comes next for the guests of a ride comes now, and those who look at it see it coming. */
export function bringForward(ride: Place) {
  for (const reservation of liveAt(ride)) {
    const wait = untilNextChange(reservation)
    if (wait) moveEnds(reservation, Math.min(0, longestReply + 5000 - wait))
  }
}

/** Whom the gate lets in with this code; nobody if it is not his time. */
export function letIn(ride: Place, code: string): Reservation | undefined {
  const reservation = liveAt(ride).find((each) => each.code === code.trim().toUpperCase())
  if (!reservation || !['ready', 'expiring'].includes(stateOf(reservation))) return undefined
  reservation.over = 'used'
  return reservation
}
