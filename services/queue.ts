/*
 * Serves a park's virtual queue: the guest's status, rides, reservations and passes. Each request
 * passes the session check and then `loadQueueGuest`, which puts the park and the guest's stored
 * state into the context, where the handlers read and change it directly. Phases and times come
 * from `queueGuests`, and the JSON of the resources with their follow-up actions from
 * `queueResources`. Resources and lists carry an expiry that tells the app when to load them
 * again, while successful changes to reservations or passes name the paths that they affect.
 */
import { Hono } from 'hono'
import { createMiddleware } from 'hono/factory'
import qrcode from 'qrcode-generator'
import sharp from 'sharp'
import type { Place } from './data/parks/park'
import { queueId } from './data/points'
import { requireSession } from './guest'
import {
  countActivePasses,
  isLive,
  isStopped,
  maxResponseAgeMs,
  msUntilNextChange,
  type QueueGuest,
  queueGuest,
  queueParks,
  queueRides,
  reserve,
  stateOf,
} from './queueGuests'
import {
  activationActions,
  attractionResource,
  entitlementResource,
  type QueueContext,
  type QueueVariables,
  queueBaseUrl,
  reservationResource,
  today,
} from './queueResources'
import { queueClientId } from './settings'

/**
 * Has to run after `requireSession`, because it needs the guest id to find the state. The state is
 * kept per park and guest, so passes of one park do not count in another.
 */
const loadQueueGuest = createMiddleware<{ Variables: QueueVariables }>(async (c, next) => {
  if (c.req.header('Client-Id') !== queueClientId) return c.json({ error: 'Unknown client' }, 403)
  const park = queueParks.find(({ id }) => id === c.req.param('park'))
  if (!park) return c.notFound()
  c.set('park', park)
  c.set('guest', queueGuest(park, c.var.guestId))
  await next()
})

/** A response expires after 15 seconds, or earlier if a reservation of the guest changes: the app then shows a ready code without delay. */
function expiry({ reservations }: QueueGuest) {
  // Reservations that have ended or are on hold have no next change, and the empty array drops
  // them from the list.
  const changes = reservations.flatMap((reservation) => msUntilNextChange(reservation) ?? [])
  // A change in 5,930 ms gives 6 seconds, one in 20,000 ms gives 15, and one in 40 ms gives 0.1.
  // Rounding up keeps the app from loading again just before the change, and the lower limit keeps
  // it from asking without a pause.
  const milliseconds = Math.max(100, Math.min(maxResponseAgeMs, ...changes))
  return { time: new Date().toISOString(), expires_in_secs: Math.ceil(milliseconds / 100) / 10 }
}

const sendResource = (c: QueueContext, resource: object) => c.json({ ...resource, ...expiry(c.var.guest) })
const sendList = (c: QueueContext, items: object[], actions: object[] = []) => c.json({ items, actions, ...expiry(c.var.guest) })

type Choice = { data: string; isSelected?: boolean }
/**
 * A missing field counts as no selection, and so does a choice without `isSelected`.
 */
const selectedIdsOf = (choices: Choice[] = []) => choices.filter(({ isSelected }) => isSelected).map(({ data }) => data)

const sendError = (c: QueueContext, error: string) => c.json({ error, properties: {} }, 400)

/** A guest can hold one reservation at a time. If they have one, the response contains an action that replaces it. */
async function reserveTime(c: QueueContext, ride: Place) {
  const { guest } = c.var
  const body = await c.req.json<{ guest_count?: number; replace_reservations?: Choice[] }>()
  // The swap action below carries the count in its URL, because its form has only the field for
  // the reservations. The body wins if both are present.
  const guestCount = Number(body.guest_count ?? c.req.query('guest_count'))
  // A missing count becomes NaN and fails the first check. With two active passes, 1 and 2 are
  // accepted.
  if (!Number.isInteger(guestCount) || guestCount < 1 || guestCount > countActivePasses(guest))
    return sendError(c, 'Each of you needs a pass')
  // `attractionActions` holds back the reserve action only for "sold out" or stopped rides, so a
  // ride with another value of `queue` can offer times and still be refused here.
  if (ride.queue !== 'free' || isStopped(ride)) return sendError(c, 'No times left')

  const replacedIds = selectedIdsOf(body.replace_reservations)
  // Single rides from the shop are left out: they neither block a new reservation nor get swapped
  // for one.
  const held = guest.reservations.filter((each) => isLive(each) && !each.isOneShot)
  const kept = held.filter(({ id }) => !replacedIds.includes(id))
  // Nothing has changed up to here. The reply asks the guest to choose, and the app then posts to
  // the same route with the selected ids. A held reservation that was not selected leads to the
  // same question again.
  if (kept.length) {
    const choices = kept.map((each) => ({
      data: each.id,
      text: each.ride.name,
      descriptions: [each.guestCount === 1 ? '1 guest' : `${each.guestCount} guests`],
    }))
    return c.json({
      action: {
        key: 'replace',
        type: 'replace_reservations',
        method: 'POST',
        href: `${queueBaseUrl(c)}/attractions/${queueId(ride)}/reserve?guest_count=${guestCount}`,
        title: 'Swap your reservation?',
        description: 'You can hold one at a time.',
        submit: 'Swap',
        cancel: 'Keep it',
        options: { properties: { replace_reservations: { item: { enum: choices } } } },
      },
    })
  }
  // Comes after all checks, so a refused request leaves the old reservation as it was. At this
  // point each held reservation has been selected for replacement.
  for (const each of held) each.outcome = 'cancelled'
  reserve(guest, ride, guestCount)
  return c.json({ invalidated_resources: ['/reservations', '/attractions'] })
}

async function qrCodeImage(text: string) {
  // Type number 0 lets the library pick the smallest QR code that fits the text, and "M" is the
  // medium level of error correction.
  const code = qrcode(0, 'M')
  code.addData(text)
  code.make()
  // The margin of 48 is four cells of 12, the quiet zone that scanners expect. A code of 21 cells
  // gives 21 × 12 + 2 × 48 = 348 pixels per side.
  return sharp(Buffer.from(code.createSvgTag({ cellSize: 12, margin: 48 })))
    .png()
    .toBuffer()
}

/**
 * Here `id` is the queue id of a ride, whereas the pages of the gate use the id of the place.
 */
const rideOf = (c: QueueContext) => queueRides(c.var.park).find((ride) => queueId(ride) === c.req.param('id'))
/**
 * Searches only the guest's own reservations, so the id of another guest's reservation is not
 * found.
 */
const reservationOf = (c: QueueContext) => c.var.guest.reservations.find(({ id }) => id === c.req.param('id'))

const v2 = '/queue/:park/v2'

/**
 * The middleware has to be registered before the routes, because Hono runs handlers in the order
 * of registration and the routes read `park` and `guest` from the context.
 */
const parkRoutes = new Hono<{ Variables: QueueVariables }>()
  .use(`${v2}/*`, requireSession, loadQueueGuest)
  .get(`${v2}/`, (c) => {
    const { guest, park } = c.var
    const count = countActivePasses(guest)
    const data = {
      active: count > 0,
      available: true,
      state: count ? 'active' : 'inactive',
      session_source: 'Day pass',
      guest_count: count,
      available_from: today(park, '00:00'),
      available_until: today(park, '23:59'),
    }
    return sendResource(c, { data })
  })
  .get(`${v2}/attractions`, (c) =>
    sendList(
      c,
      queueRides(c.var.park).map((ride) => attractionResource(c, ride)),
    ),
  )
  .get(`${v2}/attractions/:id`, (c) => {
    const ride = rideOf(c)
    return ride ? sendResource(c, attractionResource(c, ride)) : c.notFound()
  })
  .post(`${v2}/attractions/:id/reserve`, (c) => {
    const ride = rideOf(c)
    return ride ? reserveTime(c, ride) : c.notFound()
  })
  .post(`${v2}/attractions/:id/offer`, async (c) => {
    const ride = rideOf(c)
    if (!ride) return c.notFound()
    const { guest_count = 1 } = await c.req.json<{ guest_count?: number }>()
    // Only remembers the ride. It becomes a reservation when the guest pays for the basket in the
    // shop, which shares this state.
    c.var.guest.basket.push({ ride, guestCount: guest_count })
    // not a URL: the app recognises this text, and opens the guest's cart in the shop
    return c.json({ link: '*/#/basket/?' })
  })
  .get(`${v2}/reservations`, (c) =>
    sendList(
      c,
      c.var.guest.reservations.filter(isLive).map((held) => reservationResource(c, held)),
    ),
  )
  // also returns ended reservations, so that the app can close their screen
  .get(`${v2}/reservations/:id`, (c) => {
    const held = reservationOf(c)
    return held ? sendResource(c, reservationResource(c, held)) : c.notFound()
  })
  .delete(`${v2}/reservations/:id`, (c) => {
    const held = reservationOf(c)
    // Also keeps the outcome "used" from being overwritten with "cancelled".
    if (!held || !isLive(held)) return sendError(c, 'This reservation is over')
    held.outcome = 'cancelled'
    return c.json({ invalidated_resources: ['/reservations', '/attractions'] })
  })
  .get(`${v2}/reservations/:id/barcode`, async (c) => {
    const held = reservationOf(c)
    // A reservation on hold still gets its image, although the gate rejects the code until the
    // ride starts again.
    if (!held || !isLive(held) || stateOf(held) === 'waiting') return c.notFound()
    return c.body(new Uint8Array(await qrCodeImage(held.code)), 200, { 'Content-Type': 'image/png' })
  })
  .get(`${v2}/entitlements`, (c) =>
    sendList(
      c,
      c.var.guest.passes.map((pass) => entitlementResource(c.var, pass)),
      activationActions(c),
    ),
  )
  .post(`${v2}/entitlements/activate`, async (c) => {
    const ids = selectedIdsOf((await c.req.json<{ entitlements?: Choice[] }>()).entitlements)
    // Unknown ids and passes that are already active are skipped, so the request fails only if
    // nothing remains to activate.
    const passes = c.var.guest.passes.filter(({ id, isActive }) => !isActive && ids.includes(id))
    if (!passes.length) return sendError(c, 'There is nothing to activate')
    // These are the stored objects themselves, so setting the flag is enough to save the change.
    for (const pass of passes) pass.isActive = true
    return c.json({ invalidated_resources: ['/', '/entitlements', '/attractions'] })
  })

/** The virtual queues of all parks that have one. Wrapped, because `features` in platform.ts does not accept the type of `parkRoutes`. */
export const queue = new Hono().route('/', parkRoutes)
