/*
 * Takes one guest through the virtual queue over HTTP, from buying passes in the shop to entering
 * a ride at the gate. The steps build on each other, because passes and reservations stay in the
 * server's memory between requests. Most changes are sent by following an action from an earlier
 * reply, so the offered links and fields are tested along with the routes.
 */
import assert from 'node:assert/strict'
import { mock, test } from 'node:test'
import { platformWithGuest } from './platformWithGuest'
import { queueClientId } from './settings'

const platform = platformWithGuest()

type Choice = { data: string }
type Action = {
  type: string
  method: string
  href: string
  options: { properties: Record<string, { maximum?: number; item?: { enum: Choice[] } }> }
}
type Resource = {
  data: { id: string; state: string; active: boolean }
  links: { barcode?: string }
  actions: Action[]
  expires_in_secs: number
}
type Reply = Resource & { items: Resource[]; action?: Action; error?: string }

/** Sends a request to the virtual queue of Cindora. `target` is the path of a resource, or an action that a resource offers. */
async function send(target: string | Action, body?: object) {
  // A path is turned into a GET below the queue of the park, while an action brings its own method
  // and absolute URL.
  const { method, href } = typeof target === 'string' ? { method: 'GET', href: `${platform.origin}/queue/cindora/v2${target}` } : target
  const reply = await fetch(href, {
    method,
    headers: { ...platform.guestHeaders, 'Client-Id': queueClientId },
    body: body && JSON.stringify(body),
  })
  return (await reply.json()) as Reply
}

/**
 * The `!` has no effect at run time: the result is undefined if the action is not offered, and the
 * first assertion of the test relies on that.
 */
const actionOf = ({ actions }: { actions: Action[] }, type: string) => actions.find((action) => action.type === type)!
const reserveActionOf = async (ride: string) => actionOf(await send(`/attractions/${ride}`), 'attraction_reserve_main')
/** Selects all choices of a field. */
const selectAll = (action: Action, name: string) => ({
  [name]: action.options.properties[name]?.item?.enum.map((choice) => ({ ...choice, isSelected: true })),
})

test('sells and activates passes, reserves and swaps a time, and accepts its code once at the gate', async (t) => {
  const token = platform.guestHeaders.Authorization.replace('Bearer ', '')
  const shop = `${platform.origin}/queue-shop/cindora/?jwt=${token}`
  assert.equal(await reserveActionOf('ember'), undefined)
  await fetch(shop, { method: 'POST', body: new URLSearchParams({ passes: '2' }) })
  const activate = actionOf(await send('/entitlements'), 'entitlement_activate')
  await send(activate, selectAll(activate, 'entitlements'))
  assert.equal((await send('/')).data.active, true)

  const ember = await reserveActionOf('ember')
  assert.equal(ember.options.properties.guest_count?.maximum, 2)
  // Two passes are active, so a group of three is refused and leaves no reservation behind.
  assert.ok((await send(ember, { guest_count: 3 })).error)
  // the wheel offers times, but rejects every reservation
  assert.ok((await send(await reserveActionOf('wheel'), { guest_count: 2 })).error)
  await send(ember, { guest_count: 2 })
  // The guest still holds the time for the first ride, so this reserves nothing yet and returns
  // the action for the swap.
  const { action: replace } = await send(await reserveActionOf('swing'), { guest_count: 2 })
  await send(replace!, selectAll(replace!, 'replace_reservations'))
  const { items } = await send('/reservations')
  assert.equal(items.length, 1)
  const path = `/reservations/${items[0]!.data.id}`

  const waiting = await send(path)
  assert.equal(waiting.data.state, 'waiting')
  assert.ok(waiting.expires_in_secs > 0 && waiting.expires_in_secs <= 6)
  // Moves only the clock, so network timers keep running. The server shares this process and sees
  // the new time too. `expires_in_secs` is rounded up, so the clock lands on or just after the
  // change to "ready".
  mock.timers.enable({ apis: ['Date'], now: Date.now() + waiting.expires_in_secs * 1000 })
  t.after(() => mock.timers.reset())
  const ready = await send(path)
  assert.equal(ready.data.state, 'ready')
  const code = await fetch(ready.links.barcode!, { headers: { ...platform.guestHeaders, 'Client-Id': queueClientId } })
  assert.equal(code.headers.get('Content-Type'), 'image/png')

  const postToGate = async (fields: Record<string, string>) =>
    (await fetch(`${platform.origin}/gate/cindora/cr-swing`, { method: 'POST', body: new URLSearchParams(fields) })).text()
  // Lower case on purpose: the gate has to accept a code regardless of case.
  const readyCode = { code: `ride-${ready.data.id.slice(0, 8)}` }
  await postToGate({ order: 'stop' })
  assert.equal((await send(path)).data.state, 'on_hold')
  assert.match(await postToGate(readyCode), /Rejected/)
  // the same button starts the ride again
  await postToGate({ order: 'stop' })
  assert.match(await postToGate(readyCode), /Let in: 2/)
  assert.match(await postToGate(readyCode), /Rejected/)
  // A used reservation leaves the list, but can still be fetched by its id.
  assert.deepEqual((await send('/reservations')).items, [])
  assert.equal((await send(path)).data.state, 'used')
})
