import { localServer } from '@testing/localServer'
import { exchangeCode, refreshTokens, revokeToken } from './tokens'

let reply: { status: number; body: string }
const server = localServer(() => new Response(reply.body, { status: reply.status, headers: { 'Content-Type': 'application/json' } }))

/** The last request, with its form. */
function lastRequest() {
  const { headers, bytes } = server.requests.pop()!
  return { headers, form: Object.fromEntries(new URLSearchParams(String(bytes))) }
}

const provider = { tokenEndpoint: '', revocationEndpoint: '' }
const client = { clientId: 'guest app', clientSecret: 's:1', scopes: ['openid', 'service.all'] }

beforeAll(() => {
  provider.tokenEndpoint = provider.revocationEndpoint = `${server.origin}/`
})

test('exchanges a code, and identifies the client either in the header or in the form', async () => {
  reply = { status: 200, body: '{"access_token": "a", "refresh_token": "r", "token_type": "Bearer", "expires_in": 900}' }
  const verifier = { code_verifier: 'v' }
  const tokens = await exchangeCode(provider, { ...client, code: 'c', redirectUri: 'app://login', extraParams: verifier })
  expect(tokens).toMatchObject({ accessToken: 'a', refreshToken: 'r', tokenType: 'Bearer', expiresIn: 900 })
  expect(lastRequest()).toMatchObject({
    headers: { authorization: `Basic ${btoa('guest%20app:s%3A1')}` },
    form: { grant_type: 'authorization_code', code: 'c', redirect_uri: 'app://login', scope: 'openid service.all', code_verifier: 'v' },
  })

  await revokeToken(provider, client, 'r')
  expect(lastRequest().form).toEqual({ token: 'r', token_type_hint: 'refresh_token' })
  await revokeToken(provider, { clientId: 'guest app' }, 'r')
  expect(lastRequest().form).toMatchObject({ client_id: 'guest app' })
})

test.each([
  ['a refusal', 400, '{"error": "invalid_grant", "error_description": "Gone"}', { message: 'Gone', code: 'invalid_grant' }],
  ['an error reply without an error code', 500, '{"status": 500}', { message: expect.stringContaining('500') }],
  ['an HTML page of a proxy', 502, '<html>', { message: expect.stringContaining('502') }],
  ['a reply without a token', 200, '{}', { message: expect.stringContaining('without an access token') }],
])('rejects for %s, and only a refusal has an error code', async (_name, status, body, error) => {
  reply = { status, body }
  const failure = await refreshTokens(provider, { ...client, refreshToken: 'r' }).catch((reason) => reason)
  expect(failure).toMatchObject(error)
  expect('code' in failure).toBe('code' in error)
})

test('rejects if the revocation is refused', async () => {
  reply = { status: 400, body: '{"error": "invalid_client"}' }
  await expect(revokeToken(provider, client, 'r')).rejects.toMatchObject({ code: 'invalid_client' })
})
