import assert from 'node:assert/strict'
import { test } from 'node:test'
import { platformWithGuest } from './platformWithGuest'

const platform = platformWithGuest()

const send = (path: string, method = 'GET', body?: object) =>
  fetch(platform.origin + path, { method, headers: platform.guestHeaders, body: body && JSON.stringify(body) })

const list = async (query: string) => {
  const response = await send(`/v3/entitlements?entitlementType=Ticket&appUserId=i-1&${query}`)
  return response.ok ? ((await response.json()) as { id: string; displayName: string; displayClass: { image: { src: string } } }[]) : []
}

test('filters tickets by park, and serves their images', async () => {
  const [all, ofPark] = [await list(''), await list('placeIds=venue%3AZANO_AQ&excludeTicketStates=REDEEMED')]
  assert.ok(ofPark.length && ofPark.length < all.length)
  for (const { id } of ofPark) assert.match(id, /^AQ-/)
  for (const src of new Set(all.map(({ displayClass }) => displayClass.image.src)))
    assert.equal((await send(`/images/unsafe/origxorig${src}`)).status, 200, src)
})

test('the tickets of a family have different names', async () => {
  const titles = (await list('placeIds=venue%3AZANO_AQ&excludeTicketStates=REDEEMED')).map(({ displayName }) => displayName)
  assert.deepEqual(titles, [...new Set(titles)])
})

test('lets an installation claim tickets by order or barcode, but not with an unknown order or a wrong e-mail address', async () => {
  const user = { appUserId: 'i-1' }
  const claim = async (body: object) => (await (await send('/v3/entitlements/Brevant/registration', 'POST', body)).json()).success
  const before = (await list('')).length
  assert.equal(await claim({ orderId: 'A10234', orderEmail: 'noor@example.org', user }), false)
  assert.equal(await claim({ orderId: 'A1', user }), false)
  assert.equal(await claim({ orderId: 'A10234', orderEmail: 'mara@example.org', user }), true)
  assert.equal(await claim({ barcode: '5002', user }), true)
  assert.equal((await list('')).length, before + 3)
})

test('returns the latest photo of a season pass', async () => {
  const path = '/zuvi/v1/season-pass/AQ-2'
  assert.deepEqual(await (await send(path)).json(), {})
  assert.equal((await send(`${path}/image`, 'PUT', { data: 'bm8gcGhvdG8=' })).status, 400)

  const photo = Buffer.from(await (await send('/media/places/aquenza/slide.jpg')).arrayBuffer())
  assert.equal((await send(`${path}/image`, 'PUT', { data: photo.toString('base64') })).status, 204)
  const { imageUrl } = await (await send(path)).json()
  assert.deepEqual(Buffer.from(await (await fetch(imageUrl)).arrayBuffer()), photo)
})
