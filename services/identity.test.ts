import assert from 'node:assert/strict'
import { createHash } from 'node:crypto'
import { after, before, mock, test } from 'node:test'
import { browser } from './browser'
import { startPlatform } from './platform'
import { clientId, clientSecret, queueClientId } from './settings'

let platform: Awaited<ReturnType<typeof startPlatform>>
before(async () => {
  platform = await startPlatform(0)
})
after(() => platform.stop())

const basic = { Authorization: `Basic ${btoa(`${clientId}:${clientSecret}`)}` }

async function post(path: string, form: Record<string, string>, headers: Record<string, string> = basic) {
  const response = await fetch(platform.origin + path, { method: 'POST', headers, body: new URLSearchParams(form) })
  return { status: response.status, body: JSON.parse((await response.text()) || '{}') }
}

const openAnonymousSession = () =>
  post('/oauth/token', { grant_type: 'urn:halvo:oauth2:grant-type:anonymous', scope: 'anonymous openid service.all' })
const refresh = (refresh_token: string) => post('/oauth/token', { grant_type: 'refresh_token', refresh_token })

const claims = (jwt: string) => JSON.parse(Buffer.from(jwt.split('.')[1] ?? '', 'base64url').toString())

test('keeps the guest id of an anonymous session when its tokens are refreshed', async () => {
  const { body: first } = await openAnonymousSession()
  const { body: second } = await refresh(first.refresh_token)

  assert.deepEqual(claims(first.access_token).authorities, ['ANONYMOUS'])
  assert.ok(claims(first.access_token).uuid)
  assert.equal(claims(second.access_token).uuid, claims(first.access_token).uuid)
  assert.notEqual(second.refresh_token, first.refresh_token)
})

test('accepts the previous refresh token for five more minutes', async () => {
  const { body } = await openAnonymousSession()
  await refresh(body.refresh_token)
  mock.timers.enable({ apis: ['Date'], now: Date.now() })
  try {
    mock.timers.tick(4 * 60_000)
    assert.equal((await refresh(body.refresh_token)).status, 200)
    mock.timers.tick(2 * 60_000)
    assert.equal((await refresh(body.refresh_token)).body.error, 'invalid_grant')
  } finally {
    mock.timers.reset()
  }
})

test('rejects revoked and unknown refresh tokens', async () => {
  const { body } = await openAnonymousSession()
  const revocation = await post('/oauth/revoke', { token: body.refresh_token, token_type_hint: 'refresh_token' })
  assert.equal(revocation.status, 200)

  for (const token of [body.refresh_token, 'rt-unknown']) {
    const { status, body } = await refresh(token)
    assert.deepEqual([status, body.error], [400, 'invalid_grant'])
  }
})

/** Signs in on the page that the app opens, and exchanges the returned code for tokens. */
async function signIn(email: string, extraParameters: Record<string, string> = {}) {
  const verifier = 'a-verifier-of-at-least-forty-three-characters'
  const redirect_uri = 'vidarividadedo://login'
  const request = new URLSearchParams({
    response_type: 'code',
    client_id: clientId,
    redirect_uri,
    scope: 'openid service.all',
    state: 'here',
    prompt: 'login',
    code_challenge: createHash('sha256').update(verifier).digest('base64url'),
    code_challenge_method: 'S256',
    ...extraParameters,
  })

  const open = browser()
  const page = await open(`${platform.origin}/oauth/authorize?${request}`)
  assert.match(page.text, /mara@example\.org/)
  const returnUrl = new URL((await open(page.url, { email })).url)
  assert.equal(returnUrl.href.split('?')[0], redirect_uri)
  assert.equal(returnUrl.searchParams.get('state'), 'here')

  const codeExchange = {
    grant_type: 'authorization_code',
    code: returnUrl.searchParams.get('code') ?? '',
    redirect_uri,
    code_verifier: verifier,
  }
  const credentials = { client_id: clientId, client_secret: clientSecret }
  return (await post('/oauth/token', { ...codeExchange, ...credentials }, {})).body
}

test('signs a guest in with an authorisation code', async () => {
  const tokens = await signIn('mara@example.org')
  assert.equal(claims(tokens.id_token).email, 'mara@example.org')
  assert.deepEqual(claims(tokens.access_token).amr, ['pwd'])
  assert.equal((await refresh(tokens.refresh_token)).status, 200)
})

test('moves passes and reservations of an anonymous guest to the account that they sign in to', async () => {
  const { access_token: anonymousToken } = (await openAnonymousSession()).body
  const shop = `${platform.origin}/queue-shop/cindora/?jwt=${anonymousToken}`
  for (const purchase of ['passes=2', 'ride=cr-ember']) await fetch(shop, { method: 'POST', body: new URLSearchParams(purchase) })
  const countsOf = (token: string) =>
    Promise.all(
      ['entitlements', 'reservations'].map(async (resource) => {
        const headers = { Authorization: `Bearer ${token}`, 'Client-Id': queueClientId }
        const reply = await fetch(`${platform.origin}/queue/cindora/v2/${resource}`, { headers })
        return (await reply.json()).items.length
      }),
    )

  const { access_token: accountToken } = await signIn('wren@example.org', { hlv_anonymous_token: anonymousToken })
  assert.deepEqual(await countsOf(accountToken), [2, 1])
  assert.deepEqual(await countsOf(anonymousToken), [0, 0])
})
