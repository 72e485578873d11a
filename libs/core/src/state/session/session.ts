import type { Provider } from '@device/signIn'
import { decodeJwtPayload, platformTime, tokenExpiresAt } from './accessToken'

/**
 * Do not use the times here: depending on the source of the token, `expiresIn` is a duration in seconds or a time in ms. `tokenExpiresAt`
 * reads the expiry from the access token.
 */
export type AuthModel = {
  accessToken: string
  idToken?: string
  refreshToken?: string
  expiresIn?: number
  issuedAt?: number
  expiresAt?: number
  scope: string
  tokenType?: string
}

/**
 * "authenticated": the access token had not expired when this was last updated. That includes anonymous sessions: `AuthMode` tells
 * whether the guest has signed in. "anonymous": a new anonymous session, until the next update; for a moment also after an unexpected
 * error, without a session. "processing": the guest is on the sign-in page.
 */
type SessionState = 'uninitialized' | 'processing' | 'authenticated' | 'expired' | 'anonymous'
export type AuthMode = 'anonymous' | 'credentialed'
export type TokenSessionType = AuthMode | 'unknown'

export type AuthState = {
  token: AuthModel | null
  /** the endpoints of the identity service, and the URL that they were loaded from */
  discoveryDocument: [discoveryUrl: string, document: Provider] | null
  /** counts the sessions, so that replies for an earlier one can be dropped */
  sessionRevision: number
  /** not persisted: "uninitialized" at every start, even if there is a stored token */
  state: SessionState
  mode: AuthMode
  userId: string | null
  /** whether the LOGIN feature is on, without which accounts are ignored; undefined before the first update */
  allowCredentialed?: boolean
}

/** Key of the session in secure storage. */
export const sessionStorageKey = 'persist:auth'

const claimValues = (claim: unknown): unknown[] => {
  if (typeof claim === 'string') return claim.split(/[\s,]+/).filter(Boolean)
  return Array.isArray(claim) ? claim.filter((value) => typeof value === 'string') : []
}

const isAnonymous = (value: unknown) => String(value).toLowerCase() === 'anonymous'

export function getTokenSessionType(token?: AuthModel | null): TokenSessionType {
  if (!token) return 'unknown'
  const claims = token.accessToken.includes('.') ? decodeJwtPayload(token.accessToken) : null
  const kinds = [...claimValues(claims?.amr), ...claimValues(claims?.authorities)]
  if (kinds.length) return kinds.some(isAnonymous) ? 'anonymous' : 'credentialed'
  // earlier versions of the app stored a list of scopes, which `String` joins with commas
  return String(token.scope).split(/[ ,]/).includes('anonymous') ? 'anonymous' : 'unknown'
}

/** A token of an unknown type counts as anonymous. */
export const isAnonymousSessionToken = (token?: AuthModel | null) => getTokenSessionType(token) !== 'credentialed'

export const isCredentialedSession = ({ token, allowCredentialed }: AuthState) =>
  allowCredentialed === true && getTokenSessionType(token) === 'credentialed'

/** Derives the session's state and mode from its token and the current time. */
export function compileAuthStatus(auth: AuthState): AuthState {
  if (!auth.token) return { ...auth, state: 'uninitialized' }

  const expiresAt = tokenExpiresAt(auth.token.accessToken)
  console.log('[auth] Token expiry check:', new Date(expiresAt).toISOString())
  if (expiresAt > 0 && expiresAt < 1000) {
    console.warn('[auth] Detected corrupted token expiry timestamp (near epoch). Forcing uninitialized state.')
    return { ...auth, state: 'uninitialized', token: null }
  }
  return {
    ...auth,
    mode: isCredentialedSession(auth) ? 'credentialed' : 'anonymous',
    state: expiresAt < platformTime() ? 'expired' : 'authenticated',
  }
}

/** Merges scopes without duplicates, with "anonymous" first. */
export function ensureAnonymousScope(scope = '', more = ''): string {
  const scopes = new Set(['anonymous', ...scope.split(/\s+/), ...more.split(/\s+/)])
  scopes.delete('')
  return [...scopes].join(' ')
}

const invalidRefreshToken = /invalid_grant|provided authorization grant|refresh token is invalid, expired, revoked/i

/** Whether the refresh token is permanently invalid, which ends the session. Other failures are temporary. */
export function isTerminalRefreshTokenError(error: unknown): boolean {
  if (typeof error === 'string') return invalidRefreshToken.test(error)
  const failure = error as { code?: unknown; params?: { error?: unknown }; error?: unknown } | null | undefined
  if (failure?.code === 'invalid_grant' || failure?.params?.error === 'invalid_grant') return true
  return invalidRefreshToken.test(error instanceof Error ? error.message : String(failure?.error ?? ''))
}

export const isValidDiscoveryDocument = (document?: Provider | null): boolean =>
  [document?.tokenEndpoint, document?.revocationEndpoint, document?.endSessionEndpoint].every((url) => (url?.trim().length ?? 0) >= 4)
