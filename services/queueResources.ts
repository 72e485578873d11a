/*
 * Turns rides, reservations and passes into the JSON that the app shows, and decides which actions
 * a guest gets. The functions read the park and guest from the request's context and change
 * nothing, so a resource reflects the state at the time of the request. The actions contain
 * absolute URLs that lead back to the routes of the queue, which check the conditions again, as
 * the state may have changed since.
 */
import type { Context } from 'hono'
import { baseUrls } from './baseUrls'
import { dayIn, timeIn } from './clock'
import type { Park, Place } from './data/parks/park'
import { queueId } from './data/points'
import { countActivePasses, isLive, isStopped, type Pass, type QueueGuest, queueRides, type Reservation, stateOf } from './queueGuests'

// The resources of a park's virtual queue, with the actions that they offer to the guest.

export type QueueVariables = { guestId: string; park: Park; guest: QueueGuest }
export type QueueContext = Context<{ Variables: QueueVariables }>

export const queueBaseUrl = (c: QueueContext) => `${baseUrls(c).platform}/queue/${c.var.park.id}/v2`
const imageUrl = (c: QueueContext, { picture }: Place) => `${baseUrls(c).platform}/media/places/${picture}.jpg`
/**
 * Takes the date from the park's time zone, since the day there can differ from the day on the
 * server.
 */
export const today = ({ timeZone }: Park, localTime: string) => timeIn(timeZone, dayIn(timeZone, 0), localTime)

/**
 * The maximum is added per guest, because it depends on the number of active passes.
 */
const guestCountField = { title: 'How many ride?', minimum: 1 }

/** Guests without an active pass, and all guests when the ride is sold out, get an offer that leads to the shop. */
function attractionActions(c: QueueContext, ride: Place) {
  const href = `${queueBaseUrl(c)}/attractions/${queueId(ride)}`
  const passCount = countActivePasses(c.var.guest)
  // Both offers post to the same route, which puts the ride into the basket. They differ in key
  // and text.
  const offer = { type: 'marketing', stage: 'attraction_reserve_main', method: 'POST', href: `${href}/offer`, submit: 'Add to basket' }
  // The order of these checks matters: a sold-out ride leads to the shop even for guests with
  // passes, and a stopped ride still shows the offer to guests without one. Only guests with an
  // active pass see no action while the ride is stopped.
  if (ride.queue === 'sold out')
    return [{ ...offer, key: 'one-shot', text: 'Ride once without a line', tags: [{ name: 'attraction_upgrade' }] }]
  if (!passCount) return [{ ...offer, key: 'offer', text: 'Ride without a line' }]
  if (isStopped(ride)) return []
  // The form starts with the largest group allowed: with two active passes, both maximum and
  // default are 2.
  return [
    {
      key: 'reserve',
      type: 'attraction_reserve_main',
      stage: 'attraction_reserve_main',
      method: 'POST',
      href: `${href}/reserve`,
      text: 'Reserve a time',
      submit: 'Reserve',
      options: { properties: { guest_count: { ...guestCountField, maximum: passCount, default: passCount } } },
    },
  ]
}

/**
 * `wait` can also hold text such as "HOLD", in which case the waiting time is left out.
 */
export const attractionResource = (c: QueueContext, ride: Place) => ({
  data: {
    id: queueId(ride),
    name: ride.name,
    wait_time_mins: typeof ride.wait === 'number' ? ride.wait : undefined,
    attraction_state: isStopped(ride) ? 'closed' : 'now',
    product_state: ride.queue === 'sold out' ? 'sold_out' : 'available',
    images: { tandri_banner: [{ href: imageUrl(c, ride) }] },
  },
  links: { attraction_thumb: imageUrl(c, ride) },
  actions: attractionActions(c, ride),
})

/**
 * Also used for reservations that have ended: they keep their data, but lose the barcode and the
 * cancel action. Single rides from the shop offer no cancelling at any time.
 */
export function reservationResource(c: QueueContext, held: Reservation) {
  const { id, ride, guestCount, isOneShot, ends } = held
  const state = stateOf(held)
  // Skips the middle value, where "expiring" starts. With a wait of 6 seconds, the reservation is
  // ready after 6 seconds and expires 30 minutes later.
  const [readyAt = 0, , expiresAt = 0] = ends
  const href = `${queueBaseUrl(c)}/reservations/${id}`
  // Includes "on_hold", so the code stays on the screen while the ride is stopped.
  const isReady = ['ready', 'expiring', 'on_hold'].includes(state)
  return {
    data: {
      id,
      state,
      attraction: ride.name,
      attraction_id: queueId(ride),
      guest_count: guestCount,
      // while the ride is stopped, these times are unknown
      ...(state !== 'on_hold' && { ready_at: new Date(readyAt).toISOString(), expires_at: new Date(expiresAt).toISOString() }),
      show_barcode: isReady,
      images: { thumbnail: [{ href: imageUrl(c, ride) }], tandri_banner: [{ href: imageUrl(c, ride) }] },
      ...(isOneShot && { item_type: 'oneshot', type: 'addon', supplier: `${ride.name}, once` }),
    },
    links: { attraction_thumb: imageUrl(c, ride), barcode: isReady ? `${href}/barcode` : undefined },
    actions: isLive(held) && !isOneShot ? [{ key: 'cancel', type: 'reservation_cancel', method: 'DELETE', href }] : [],
    client_data: { state_text: isOneShot ? 'Ready to use' : undefined },
  }
}

/**
 * `state` is the same for each pass, and only `display_state` tells whether it is active. The
 * validity is worked out at each request rather than stored with the pass.
 */
export function entitlementResource({ park }: QueueVariables, { id, isActive }: Pass) {
  const [starts_at, expires_at] = [today(park, '00:00'), today(park, '23:59')]
  const state = isActive ? { name: 'Active', group: 'active' } : { name: 'Inactive', group: 'inactive' }
  return {
    data: {
      id,
      name: 'Rize Zurir day pass',
      description: 'Pick a time for a ride instead of standing in its line, all day long.',
      product_id: 'rz-day',
      type_name: 'Pass',
      thumb_image: `/badges/${queueRides(park)[0]?.picture}.png`,
      state: 'valid',
      display_state: state,
      starts_at,
      expires_at,
    },
  }
}

export function activationActions(c: QueueContext) {
  const inactive = c.var.guest.passes.filter(({ isActive }) => !isActive)
  if (!inactive.length) return []
  // The numbers count only the passes that are still inactive: once the first of three is active,
  // the other two are listed as 1 and 2. The id in `data` is what identifies a pass.
  const choices = inactive.map(({ id }, index) => ({
    data: id,
    text: `Day pass ${index + 1}`,
    descriptions: ['Good today', c.var.park.name],
  }))
  return [
    {
      key: 'activate',
      type: 'entitlement_activate',
      method: 'POST',
      href: `${queueBaseUrl(c)}/entitlements/activate`,
      title: 'Activate your passes',
      description: 'One pass for each of you who rides. They are good until the park closes.',
      submit: 'Activate now',
      cancel: 'Later',
      options: { properties: { entitlements: { item: { enum: choices } } } },
    },
  ]
}
