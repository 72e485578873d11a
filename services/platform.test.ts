/*
 * Tests the platform through HTTP as a single guest, from linked documents and access tokens to
 * caching, faults, tags and uploads. Requests carry the headers of this guest unless a test passes
 * others. The selected fault and the tags persist on the shared platform between requests, so the
 * fault test has to end with "normal".
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import { gzipSync } from 'node:zlib'
import { dayIn } from './clock'
import { platformWithGuest } from './platformWithGuest'

const platform = platformWithGuest()

/**
 * Accepts paths as well as the absolute links found in answers. Passing {} as headers sends the
 * request without a token.
 */
const get = (path: string, headers: Record<string, string> = platform.guestHeaders, timeoutMs = 10_000) =>
  fetch(new URL(path, platform.origin), { headers, signal: AbortSignal.timeout(timeoutMs) })

/**
 * The text that each document has to mention proves that it has its real content. A document
 * without links would otherwise pass unnoticed.
 */
const linkingDocuments: [path: string, mentions: string][] = [
  ['/cms/v2/zano/app/ZANO/home-screen-order.json', 'marketing_cards'],
  ['/cms/v2/zano/app/ZANO/store.json', 'promo_banner'],
  ['/cms/v2/zano/app/ZANO/config.json', 'enable_login'],
  ['/api/v1/public/venues/ZANO_CR', 'America/Denver'],
  ['/api/v1/public/venues/ZANO_CR_SD', 'America/Denver'],
  ['/api/v1/public/venues/ZANO_MV', 'Europe/Vienna'],
  ['/api/v1/public/venues/ZANO_MV_WL', 'Europe/Vienna'],
  ['/api/v1/public/venues/ZANO_AQ', 'Atlantic/Azores'],
  ['/api/v1/public/venues/ZANO_OB', 'Asia/Tokyo'],
  ['/api/v1/public/venues/ZANO_KRB', 'Asia/Kolkata'],
  ['/api/v1/public/venues/ZANO_ZAL', 'UTC'],
  ['/api/v1/public/venues/ZANO_MV_WL/maps/14', 'ZANO_MV_WL.png'],
  ['/rest/message/all', 'offer'],
  ['/v1/user-coupons/venues/ZANO_CR/coupons/c-refill', 'REFILL'],
]

test('renders a page in the colours of the venue that links to it', async () => {
  // Takes the link from the venue's record instead of building it, so the test also covers the
  // venue id in its query, which selects the colours.
  const [pageUrl = ''] = (await (await get('/api/v1/public/venues/ZANO_CR_SD')).text()).match(/http[^"]*\/pages\/aid[^"]*/) ?? []
  assert.match(await (await get(pageUrl)).text(), /background: #020202/)
})

for (const [path, mentions] of linkingDocuments) {
  test(`serves ${path} and everything on the platform that it links to`, async () => {
    const text = await (await get(path)).text()
    assert.ok(text.includes(mentions))
    for (const [url] of text.matchAll(new RegExp(`${platform.origin}[^"]*`, 'g'))) assert.equal((await get(url)).status, 200, url)
  })
}

test('requires an access token for venue records', async () => {
  assert.equal((await get('/api/v1/public/venues/ZANO_CR', {})).status, 401)
  // One additional character is enough to invalidate the token.
  assert.equal((await get('/api/v1/public/venues/ZANO_CR', { Authorization: `${platform.guestHeaders.Authorization}x` })).status, 401)
})

test("counts days in the venue's time zone", () => {
  // At this moment it is 14:00 on 31 July in Denver, but already 05:00 on 1 August in Tokyo.
  const evening = Date.parse('2026-07-31T20:00:00Z')
  assert.equal(dayIn('America/Denver', -1, evening), '2026-07-30')
  assert.equal(dayIn('Asia/Tokyo', 0, evening), '2026-08-01')
  assert.equal(dayIn('Asia/Tokyo', 28, evening), '2026-08-29')
})

test('responds with 304 if an image has not changed', async () => {
  const imagePath = '/media/venues/cindora/logo.png'
  const { headers } = await get(imagePath)
  assert.ok(Date.parse(headers.get('Expires') ?? '') > Date.now())
  assert.equal((await get(imagePath, { 'If-None-Match': headers.get('ETag') ?? '' })).status, 304)
  assert.equal((await get(imagePath, { 'If-Modified-Since': headers.get('Last-Modified') ?? '' })).status, 304)
  // An ETag that does not match means that the client has another version, so it gets the whole
  // image.
  assert.equal((await get(imagePath, { 'If-None-Match': '"older"' })).status, 200)
})

test('simulates the selected fault until it is reset', async () => {
  const setFault = (path: string, answer: string) =>
    fetch(`${platform.origin}/faults`, { method: 'POST', body: new URLSearchParams({ path, answer }) })
  const config = '/cms/v2/zano/app/ZANO/config.json'

  for (const status of [401, 404, 500]) {
    await setFault('/cms', String(status))
    assert.equal((await get(config)).status, status)
    // The fault applies to paths under "/cms" only, so other paths respond as usual.
    assert.equal((await get('/health')).status, 204)
  }

  await setFault('/', 'nonsense')
  // The answer is still valid JSON, but lacks the expected content.
  assert.equal((await (await get(config)).json()).app_config, undefined)

  await setFault('/', 'silence')
  // No response ever comes, so the request ends at its own limit, shortened to 300 ms to keep the
  // test fast.
  await assert.rejects(get(config, {}, 300), { name: 'TimeoutError' })
  // The page for faults has to work even if the fault covers all paths, or nobody could reset it.
  assert.equal((await get('/faults')).status, 200)
  // pages of the app still get a response, which is 404 if the app is not built
  await get('/venue/ZANO_CR/map', { Accept: 'text/html' })

  await setFault('/', 'lost')
  // fetch rejects with a TypeError if the connection breaks, unlike for error statuses, which
  // resolve.
  await assert.rejects(get(config), { name: 'TypeError' })

  await setFault('/', 'normal')
  assert.ok((await (await get(config)).json()).app_config)
})

test('replaces the values of a tag, or adds to them if asked to', async () => {
  const setInterests = (mode: 'add' | 'replace', ...tagValues: (string | null)[]) =>
    fetch(`${platform.origin}/v1/tags/users/me/tags?addMultiSelectValue=${mode === 'add'}`, {
      method: 'POST',
      headers: platform.guestHeaders,
      body: JSON.stringify(tagValues.map((tagValue) => ({ tagKey: 'interests', tagValue }))),
    })
  // The token is a JWT. Its second part, between the dots, holds the claims as JSON in base64url,
  // including the guest's id.
  const guestId = JSON.parse(Buffer.from(platform.guestHeaders.Authorization.split('.')[1] ?? '', 'base64url').toString()).uuid
  const interests = async () => {
    const [record] = await (await get(`/v1/tags/users/uuid:${guestId}/tags`)).json()
    // If the guest has no tags left, the list is empty and the result is undefined.
    return record?.tagMap.interests.map(({ tagValue }: { tagValue: string }) => tagValue)
  }
  await setInterests('replace', 'rides', 'food')
  await setInterests('add', 'food', 'shows')
  // "food" was there already, so it is not added twice and keeps its position.
  assert.deepEqual(await interests(), ['rides', 'food', 'shows'])
  await setInterests('replace', 'quiet')
  assert.deepEqual(await interests(), ['quiet'])
  // Replacing with null removes the tag instead of storing null as a value.
  await setInterests('replace', null)
  assert.equal(await interests(), undefined)
})

test('accepts only debug bundles as uploads', async () => {
  const send = (file: Uint8Array<ArrayBuffer>) => {
    const body = new FormData()
    body.append('file', new File([file], 'debug-bundle.json.gz'))
    return fetch(`${platform.origin}/uploads`, { method: 'POST', headers: platform.guestHeaders, body })
  }
  assert.match((await (await send(new Uint8Array(gzipSync('{}')))).json()).caseId, /^CASE-\d+$/)
  // The file name is the same as before, so the upload is refused for its content, which is not
  // compressed with gzip.
  assert.equal((await send(new TextEncoder().encode('{}'))).status, 400)
})
