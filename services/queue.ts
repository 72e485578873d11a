import { type Context, Hono } from 'hono'
import { createMiddleware } from 'hono/factory'
import qrcode from 'qrcode-generator'
import sharp from 'sharp'
import { addresses } from './addresses'
import { dayIn, timeIn } from './clock'
import type { Park, Place } from './data/parks/park'
import { parks } from './data/parks/parkOf'
import { queueId } from './data/points'
import { guest as session } from './guest'
import {
  isLive,
  isStopped,
  longestReply,
  type Pass,
  type QueueGuest,
  queueGuest,
  type Reservation,
  reserve,
  stateOf,
  untilNextChange,
} from './queueGuests'
import { queueClientId } from './settings'

type Variables = { guestId: string; park: Park; guest: QueueGuest }
type Asked = Context<{ Variables: Variables }>

export const queueRides = ({ places }: Park) => places.filter(({ queue }) => queue)
export const queueParks = parks.filter((park) => queueRides(park).length)

const inPark = createMiddleware<{ Variables: Variables }>(async (c, next) => {
  if (c.req.header('Client-Id') !== queueClientId) return c.json({ error: 'Unknown client' }, 403)
  const park = queueParks.find(({ id }) => id === c.req.param('park'))
  if (!park) return c.notFound()
  c.set('park', park)
  c.set('guest', queueGuest(park, c.var.guestId))
  await next()
})

/** Good until the guest's next change, so that nobody waits for a code that is there. */
function expiry({ reservations }: QueueGuest) {
  const changes = reservations.flatMap((reservation) => untilNextChange(reservation) ?? [])
  const milliseconds = Math.max(100, Math.min(longestReply, ...changes))
  return { time: new Date().toISOString(), expires_in_secs: Math.ceil(milliseconds / 100) / 10 }
}

const one = (c: Asked, resource: object) => c.json({ ...resource, ...expiry(c.var.guest) })
const list = (c: Asked, items: object[], actions: object[] = []) => c.json({ items, actions, ...expiry(c.var.guest) })

const base = (c: Asked) => `${addresses(c).platform}/queue/${c.var.park.id}/v2`
const picture = (c: Asked, { picture }: Place) => `${addresses(c).platform}/media/places/${picture}.jpg`
const today = ({ timeZone }: Park, clock: string) => timeIn(timeZone, dayIn(timeZone, 0), clock)
const activeIn = ({ passes }: QueueGuest) => passes.filter(({ isActive }) => isActive).length

const question = { title: 'How many ride?', minimum: 1 }

/** Who has no pass yet, or finds all times taken, is led to the shop. */
function attractionActions(c: Asked, ride: Place) {
  const href = `${base(c)}/attractions/${queueId(ride)}`
  const party = activeIn(c.var.guest)
  const offer = { type: 'marketing', stage: 'attraction_reserve_main', method: 'POST', href: `${href}/offer`, submit: 'Add to basket' }
  if (ride.queue === 'sold out')
    return [{ ...offer, key: 'one-shot', text: 'Ride once without a line', tags: [{ name: 'attraction_upgrade' }] }]
  if (!party) return [{ ...offer, key: 'offer', text: 'Ride without a line' }]
  if (isStopped(ride)) return []
  return [
    {
      key: 'reserve',
      type: 'attraction_reserve_main',
      stage: 'attraction_reserve_main',
      method: 'POST',
      href: `${href}/reserve`,
      text: 'Reserve a time',
      submit: 'Reserve',
      options: { properties: { guest_count: { ...question, maximum: party, default: party } } },
    },
  ]
}

const attraction = (c: Asked, ride: Place) => ({
  data: {
    id: queueId(ride),
    name: ride.name,
    wait_time_mins: typeof ride.wait === 'number' ? ride.wait : undefined,
    attraction_state: isStopped(ride) ? 'closed' : 'now',
    product_state: ride.queue === 'sold out' ? 'sold_out' : 'available',
    images: { tandri_banner: [{ href: picture(c, ride) }] },
  },
  links: { attraction_thumb: picture(c, ride) },
  actions: attractionActions(c, ride),
})

function reservation(c: Asked, held: Reservation) {
  const { id, ride, guests, isOneShot, ends } = held
  const state = stateOf(held)
  const [readyAt = 0, , expiresAt = 0] = ends
  const href = `${base(c)}/reservations/${id}`
  const isReady = ['ready', 'expiring', 'on_hold'].includes(state)
  return {
    data: {
      id,
      state,
      attraction: ride.name,
      attraction_id: queueId(ride),
      guest_count: guests,
      // nobody knows when a ride that stands still goes on
      ...(state !== 'on_hold' && { ready_at: new Date(readyAt).toISOString(), expires_at: new Date(expiresAt).toISOString() }),
      show_barcode: isReady,
      images: { thumbnail: [{ href: picture(c, ride) }], tandri_banner: [{ href: picture(c, ride) }] },
      ...(isOneShot && { item_type: 'oneshot', type: 'addon', supplier: `${ride.name}, once` }),
    },
    links: { attraction_thumb: picture(c, ride), barcode: isReady ? `${href}/barcode` : undefined },
    actions: isLive(held) && !isOneShot ? [{ key: 'cancel', type: 'reservation_cancel', method: 'DELETE', href }] : [],
    client_data: { state_text: isOneShot ? 'Ready to use' : undefined },
  }
}

function entitlement({ park }: Variables, { id, isActive }: Pass) {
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

function activation(c: Asked) {
  const waiting = c.var.guest.passes.filter(({ isActive }) => !isActive)
  if (!waiting.length) return []
  const choices = waiting.map(({ id }, index) => ({
    data: id,
    text: `Day pass ${index + 1}`,
    descriptions: ['Good today', c.var.park.name],
  }))
  return [
    {
      key: 'activate',
      type: 'entitlement_activate',
      method: 'POST',
      href: `${base(c)}/entitlements/activate`,
      title: 'Activate your passes',
      description: 'One pass for each of you who rides. They are good until the park closes.',
      submit: 'Activate now',
      cancel: 'Later',
      options: { properties: { entitlements: { item: { enum: choices } } } },
    },
  ]
}

type Choice = { data: string; isSelected?: boolean }
const chosen = (choices: Choice[] = []) => choices.filter(({ isSelected }) => isSelected).map(({ data }) => data)

const refuse = (c: Asked, error: string) => c.json({ error, properties: {} }, 400)

/** One time for each guest: whoever has one is asked whether he gives it back. */
async function reserveTime(c: Asked, ride: Place) {
  const { guest } = c.var
  const body = await c.req.json<{ guest_count?: number; replace_reservations?: Choice[] }>()
  const party = Number(body.guest_count ?? c.req.query('guest_count'))
  if (!Number.isInteger(party) || party < 1 || party > activeIn(guest)) return refuse(c, 'Each of you needs a pass')
  if (ride.queue !== 'free' || isStopped(ride)) return refuse(c, 'No times left')

  const given = chosen(body.replace_reservations)
  const held = guest.reservations.filter((each) => isLive(each) && !each.isOneShot)
  const kept = held.filter(({ id }) => !given.includes(id))
  if (kept.length) {
    const choices = kept.map(({ id, ride, guests }) => ({
      data: id,
      text: ride.name,
      descriptions: [guests === 1 ? '1 guest' : `${guests} guests`],
    }))
    return c.json({
      action: {
        key: 'replace',
        type: 'replace_reservations',
        method: 'POST',
        href: `${base(c)}/attractions/${queueId(ride)}/reserve?guest_count=${party}`,
        title: 'Swap your reservation?',
        description: 'You can hold one at a time.',
        submit: 'Swap',
        cancel: 'Keep it',
        options: { properties: { replace_reservations: { item: { enum: choices } } } },
      },
    })
  }
  for (const each of held) each.over = 'cancelled'
  reserve(guest, ride, party)
  return c.json({ invalidated_resources: ['/reservations', '/attractions'] })
}

async function qrPicture(text: string) {
  const code = qrcode(0, 'M')
  code.addData(text)
  code.make()
  return sharp(Buffer.from(code.createSvgTag({ cellSize: 12, margin: 48 })))
    .png()
    .toBuffer()
}

const rideOf = (c: Asked) => queueRides(c.var.park).find((ride) => queueId(ride) === c.req.param('id'))
const reservationOf = (c: Asked) => c.var.guest.reservations.find(({ id }) => id === c.req.param('id'))

const v2 = '/queue/:park/v2'

const ofParks = new Hono<{ Variables: Variables }>()
  .use(`${v2}/*`, session, inPark)
  .get(`${v2}/`, (c) => {
    const { guest, park } = c.var
    const count = activeIn(guest)
    const data = {
      active: count > 0,
      available: true,
      state: count ? 'active' : 'inactive',
      session_source: 'Day pass',
      guest_count: count,
      available_from: today(park, '00:00'),
      available_until: today(park, '23:59'),
    }
    return one(c, { data })
  })
  .get(`${v2}/attractions`, (c) =>
    list(
      c,
      queueRides(c.var.park).map((ride) => attraction(c, ride)),
    ),
  )
  .get(`${v2}/attractions/:id`, (c) => {
    const ride = rideOf(c)
    return ride ? one(c, attraction(c, ride)) : c.notFound()
  })
  .post(`${v2}/attractions/:id/reserve`, (c) => {
    const ride = rideOf(c)
    return ride ? reserveTime(c, ride) : c.notFound()
  })
  .post(`${v2}/attractions/:id/offer`, async (c) => {
    const ride = rideOf(c)
    if (!ride) return c.notFound()
    const { guest_count = 1 } = await c.req.json<{ guest_count?: number }>()
    c.var.guest.basket.push({ ride, guests: guest_count })
    return c.json({ link: '*/#/basket/?' })
  })
  .get(`${v2}/reservations`, (c) =>
    list(
      c,
      c.var.guest.reservations.filter(isLive).map((held) => reservation(c, held)),
    ),
  )
  // what is over is still told, so that its screen can close
  .get(`${v2}/reservations/:id`, (c) => {
    const held = reservationOf(c)
    return held ? one(c, reservation(c, held)) : c.notFound()
  })
  .delete(`${v2}/reservations/:id`, (c) => {
    const held = reservationOf(c)
    if (!held || !isLive(held)) return refuse(c, 'This reservation is over')
    held.over = 'cancelled'
    return c.json({ invalidated_resources: ['/reservations', '/attractions'] })
  })
  .get(`${v2}/reservations/:id/barcode`, async (c) => {
    const held = reservationOf(c)
    if (!held || !isLive(held) || stateOf(held) === 'waiting') return c.notFound()
    return c.body(new Uint8Array(await qrPicture(held.code)), 200, { 'Content-Type': 'image/png' })
  })
  .get(`${v2}/entitlements`, (c) =>
    list(
      c,
      c.var.guest.passes.map((pass) => entitlement(c.var, pass)),
      activation(c),
    ),
  )
  .post(`${v2}/entitlements/activate`, async (c) => {
    const ids = chosen((await c.req.json<{ entitlements?: Choice[] }>()).entitlements)
    const passes = c.var.guest.passes.filter(({ id, isActive }) => !isActive && ids.includes(id))
    if (!passes.length) return refuse(c, 'There is nothing to activate')
    for (const pass of passes) pass.isActive = true
    return c.json({ invalidated_resources: ['/', '/entitlements', '/attractions'] })
  })

/** The virtual queue of each park that has one. */
export const queue = new Hono().route('/', ofParks)
