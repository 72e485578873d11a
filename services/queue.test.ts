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

async function ask(
  path: string,
  { method = 'GET', href = `${platform.origin}/queue/cindora/v2${path}` }: Partial<Action> = {},
  body?: object,
) {
  const reply = await fetch(href, {
    method,
    headers: { ...platform.guest, 'Client-Id': queueClientId },
    body: body && JSON.stringify(body),
  })
  return (await reply.json()) as Reply
}

const actionOf = ({ actions }: { actions: Action[] }, type: string) => actions.find((action) => action.type === type)!
const reserveActionOf = async (ride: string) => actionOf(await ask(`/attractions/${ride}`), 'attraction_reserve_main')
const all = (action: Action, name: string) => ({
  [name]: action.options.properties[name]?.item?.enum.map((choice) => ({ ...choice, isSelected: true })),
})

test('sells and activates passes, reserves and swaps a time, and accepts its code once at the gate', async (t) => {
  const token = platform.guest.Authorization.replace('Bearer ', '')
  const shop = `${platform.origin}/queue-shop/cindora/?jwt=${token}`
  assert.equal(await reserveActionOf('ember'), undefined)
  await fetch(shop, { method: 'POST', body: new URLSearchParams({ passes: '2' }) })
  const activate = actionOf(await ask('/entitlements'), 'entitlement_activate')
  await ask('', activate, all(activate, 'entitlements'))
  assert.equal((await ask('/')).data.active, true)

  const ember = await reserveActionOf('ember')
  assert.equal(ember.options.properties.guest_count?.maximum, 2)
  assert.ok((await ask('', ember, { guest_count: 3 })).error)
  assert.ok((await ask('', await reserveActionOf('wheel'), { guest_count: 2 })).error)
  await ask('', ember, { guest_count: 2 })
  const { action: question } = await ask('', await reserveActionOf('swing'), { guest_count: 2 })
  await ask('', question, all(question!, 'replace_reservations'))
  const { items } = await ask('/reservations')
  assert.equal(items.length, 1)
  const path = `/reservations/${items[0]!.data.id}`

  const waiting = await ask(path)
  assert.equal(waiting.data.state, 'waiting')
  assert.ok(waiting.expires_in_secs > 0 && waiting.expires_in_secs <= 6)
  mock.timers.enable({ apis: ['Date'], now: Date.now() + waiting.expires_in_secs * 1000 })
  t.after(() => mock.timers.reset())
  const ready = await ask(path)
  assert.equal(ready.data.state, 'ready')
  const code = await fetch(ready.links.barcode!, { headers: { ...platform.guest, 'Client-Id': queueClientId } })
  assert.equal(code.headers.get('Content-Type'), 'image/png')

  const gate = async (fields: Record<string, string>) =>
    (await fetch(`${platform.origin}/gate/cindora/cr-swing`, { method: 'POST', body: new URLSearchParams(fields) })).text()
  const shown = { code: `ride-${ready.data.id.slice(0, 8)}` }
  await gate({ order: 'stop' })
  assert.equal((await ask(path)).data.state, 'on_hold')
  assert.match(await gate(shown), /Rejected/)
  await gate({ order: 'stop' })
  assert.match(await gate(shown), /Let in: 2/)
  assert.match(await gate(shown), /Rejected/)
  assert.deepEqual((await ask('/reservations')).items, [])
  assert.equal((await ask(path)).data.state, 'used')
})
