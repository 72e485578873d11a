import { clock } from '@testing/clock'
import { logged } from '@testing/logged'
import { decodeJwtPayload, getTokenUserId, isAuthTokenValid, tokenExpiresAt } from './accessToken'
import {
  type AuthState,
  compileAuthStatus,
  ensureAnonymousScope,
  getTokenSessionType,
  isTerminalRefreshTokenError,
  isValidDiscoveryDocument,
} from './session'

const base64url = (text: string) => Buffer.from(text).toString('base64url')
const jwt = (claims: object) => `${base64url('{}')}.${base64url(JSON.stringify(claims))}.signature`
const now = Date.parse('2026-07-04T16:00:00Z')

beforeEach(() => clock.set(now))

test.each([
  [{ uuid: '', auid: 7, sub: 'abc' }, 'abc'],
  [{ uuid: 'Zoë 🎢', sub: 'abc' }, 'Zoë 🎢'],
  [{}, null],
])('the user ID in %j is %s', (claims, userId) => {
  expect(getTokenUserId(jwt(claims))).toBe(userId)
})

test('reads no claims from an invalid token, and does not log it', () => {
  for (const text of ['INVALID', 'a.b.c', `a.${base64url('secret')}.c`]) {
    expect([decodeJwtPayload(text), tokenExpiresAt(text)]).toEqual([null, 0])
  }
  expect(logged().join()).not.toContain('secret')
})

test.each([
  [{ amr: 'pwd, anonymous' }, 'openid', 'anonymous'],
  [{ authorities: ['GUEST'] }, 'anonymous openid', 'credentialed'],
  [{ authorities: ['ANONYMOUS'] }, 'openid', 'anonymous'],
  [{}, 'anonymous openid', 'anonymous'],
  [{}, 'openid not-anonymous', 'unknown'],
])('a token with %j and the scope "%s" has the session type %s', (claims, scope, kind) => {
  expect(getTokenSessionType({ accessToken: jwt(claims), scope })).toBe(kind)
})

test.each([
  ['in 61 seconds', true, 'authenticated', now / 1000 + 61],
  ['in 59 seconds', false, 'authenticated', now / 1000 + 59],
  ['in 61 seconds, written as text', true, 'authenticated', String(now / 1000 + 61)],
  ['a second ago', false, 'expired', now / 1000 - 1],
  ['5 seconds after 1970 began', false, 'expired', 5],
  ['half a second after 1970 began', false, 'uninitialized', 0.5],
  ['at an invalid time', false, 'expired', 'soon'],
  ['after the latest possible date', true, 'authenticated', 1e300],
])('a token that expires %s is valid: %s, and makes the session %s', (_, isValid, state, exp) => {
  const token = { accessToken: jwt({ exp, amr: ['pwd'] }), scope: 'openid' }
  expect(isAuthTokenValid(token.accessToken)).toBe(isValid)
  expect(compileAuthStatus({ token } as AuthState).state).toBe(state)
})

test.each([
  [{ code: 'invalid_grant' }, true],
  [{ params: { error: 'invalid_grant' } }, true],
  [new Error('INVALID_GRANT'), true],
  ['Refresh token is invalid, expired, revoked', true],
  // in the serialised error of a rejected thunk, only the code counts
  [{ name: 'Error', message: 'invalid_grant' }, false],
  [Object.assign(new Error('Service Unavailable'), { status: 503 }), false],
  [undefined, false],
])('a refresh that fails with %j ends the session: %s', (failure, isOver) => {
  expect(isTerminalRefreshTokenError(failure)).toBe(isOver)
})

test('merges scopes without duplicates, and puts "anonymous" first', () => {
  expect(ensureAnonymousScope('openid anonymous service.all', 'openid profile')).toBe('anonymous openid service.all profile')
  expect(ensureAnonymousScope()).toBe('anonymous')
})

test('a discovery document is invalid if a URL is blank', () => {
  const document = { tokenEndpoint: 'http://a', revocationEndpoint: 'http://b', endSessionEndpoint: 'http://c' }
  expect(isValidDiscoveryDocument(document)).toBe(true)
  expect(isValidDiscoveryDocument({ ...document, endSessionEndpoint: '     ' })).toBe(false)
})
