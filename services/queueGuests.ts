import { randomUUID } from 'node:crypto'
import type { Park, Place } from './data/parks/park'
import { parks } from './data/parks/parkOf'

export const queueRides = ({ places }: Park) => places.filter(({ queue }) => queue)
export const queueParks = parks.filter((park) => queueRides(park).length)

const minuteMs = 60_000

type Phase = 'waiting' | 'ready' | 'expiring' | 'expired'
const phases: Phase[] = ['waiting', 'ready', 'expiring']

export type Reservation = {
  id: string
  ride: Place
  guestCount: number
  /** a single ride bought in the shop: it needs no waiting time, and guests can hold it in addition to their one reservation */
  isOneShot: boolean
  /** end of each phase, in ms since 1970 */
  ends: number[]
  /** content of the QR code */
  code: string
  /** set if the reservation ended before it expired */
  outcome?: 'used' | 'cancelled'
}

export type Pass = { id: string; isActive: boolean }

/** The state of a guest in the queue of one park. */
export type QueueGuest = { passes: Pass[]; reservations: Reservation[]; basket: { ride: Place; guestCount: number }[] }

const guests = new Map<string, QueueGuest>()

export function queueGuest(park: Park, guestId: string): QueueGuest {
  const key = `${park.id} ${guestId}`
  const guest = guests.get(key) ?? { passes: [], reservations: [], basket: [] }
  guests.set(key, guest)
  return guest
}

/** Moves an anonymous guest's passes and reservations to the account that they sign in to. */
export function transferPasses(fromId: string, toId: string) {
  for (const park of queueParks) {
    const [from, to] = [queueGuest(park, fromId), queueGuest(park, toId)]
    to.passes.push(...from.passes.splice(0))
    to.reservations.unshift(...from.reservations.splice(0))
  }
}

export const countActivePasses = ({ passes }: QueueGuest) => passes.filter(({ isActive }) => isActive).length

/** Stopped rides by id, with the time when they stopped. */
const stoppedSince = new Map<string, number>(
  parks.flatMap(({ places }) => places.filter(({ wait }) => wait === 'HOLD').map(({ id }) => [id, 0] as const)),
)

export const isStopped = ({ id }: Place) => stoppedSince.has(id)

/** The current time for a reservation. While the ride is stopped, time does not pass for guests who are ready. */
function timeOf({ ride, ends: [readyAt = 0] }: Reservation) {
  const stoppedAt = stoppedSince.get(ride.id)
  const now = Date.now()
  return stoppedAt === undefined || now < readyAt ? now : Math.max(stoppedAt, readyAt)
}

const phaseOf = (reservation: Reservation) => phases[reservation.ends.findIndex((end) => end > timeOf(reservation))] ?? 'expired'

export function stateOf(reservation: Reservation) {
  const phase = phaseOf(reservation)
  if (reservation.outcome) return reservation.outcome
  return isStopped(reservation.ride) && (phase === 'ready' || phase === 'expiring') ? 'on_hold' : phase
}

export const isLive = (reservation: Reservation) => ['waiting', 'ready', 'expiring', 'on_hold'].includes(stateOf(reservation))

/** Milliseconds until the next phase. Undefined if the reservation has ended or is on hold. */
export function msUntilNextChange(reservation: Reservation) {
  const end = reservation.ends.find((time) => time > timeOf(reservation))
  return end && isLive(reservation) && stateOf(reservation) !== 'on_hold' ? end - Date.now() : undefined
}

/** Minimum time in the phase "waiting", also for rides without a line. */
const minWaitMs = 6000
/** From ready to expired, including the phase "expiring". */
const usableMs = 30 * minuteMs
const expiringMs = 5 * minuteMs

export function reserve(guest: QueueGuest, ride: Place, guestCount: number, { isOneShot = false } = {}) {
  const waitMs = isOneShot ? 0 : Math.max(minWaitMs, typeof ride.wait === 'number' ? ride.wait * minuteMs : 0)
  const readyAt = Date.now() + waitMs
  const id = randomUUID()
  // newest first
  guest.reservations.unshift({
    id,
    ride,
    guestCount,
    isOneShot,
    ends: [readyAt, readyAt + usableMs - expiringMs, readyAt + usableMs],
    code: `RIDE-${id.slice(0, 8).toUpperCase()}`,
  })
}

const liveReservationsOf = (ride: Place) =>
  [...guests.values()].flatMap(({ reservations }) => reservations).filter((each) => each.ride.id === ride.id && isLive(each))

/** Delays the coming phase changes of a reservation. A negative `ms` brings them forward. */
const delayPhases = (reservation: Reservation, ms: number) => {
  reservation.ends = reservation.ends.map((end) => (end > timeOf(reservation) ? end + ms : end))
}

/** Stops the ride, or starts it again. Reservations that were ready get the time back for which the ride was stopped. */
export function toggleStopped(ride: Place) {
  if (!isStopped(ride)) return void stoppedSince.set(ride.id, Date.now())
  for (const reservation of liveReservationsOf(ride))
    if (stateOf(reservation) === 'on_hold') delayPhases(reservation, Date.now() - timeOf(reservation))
  stoppedSince.delete(ride.id)
}

/** Maximum lifetime of a response. Open screens reload at least this often. */
export const maxResponseAgeMs = 15_000

/** Brings the next change of each reservation forward, to 20 seconds from now. Open screens reload before that, and so show it in time. */
export function skipWaiting(ride: Place) {
  for (const reservation of liveReservationsOf(ride)) {
    const waitMs = msUntilNextChange(reservation)
    if (waitMs) delayPhases(reservation, Math.min(0, maxResponseAgeMs + 5000 - waitMs))
  }
}

/** Uses up the reservation with this code and returns it. Returns undefined if the code is wrong, the guest is not ready, or the ride is stopped. */
export function redeemCode(ride: Place, code: string): Reservation | undefined {
  const reservation = liveReservationsOf(ride).find((each) => each.code === code.trim().toUpperCase())
  if (!reservation || !['ready', 'expiring'].includes(stateOf(reservation))) return undefined
  reservation.outcome = 'used'
  return reservation
}
