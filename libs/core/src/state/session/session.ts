import type { Provider } from '@device/signIn'
import { decodeJwtPayload, platformTime, tokenExpiresAt } from './accessToken'

/** Do not read the times here: their units differ by where the token came from. `tokenExpiresAt` finds the end in the access token itself. */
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

type SessionState = 'uninitialized' | 'processing' | 'authenticated' | 'expired' | 'anonymous'
export type AuthMode = 'anonymous' | 'credentialed'
export type TokenSessionType = AuthMode | 'unknown'

export type AuthState = {
  token: AuthModel | null
  /** the identity service's addresses, after the address that they came from */
  discoveryDocument: [discoveryUrl: string, document: Provider] | null
  /** counts the sessions: what was asked for an earlier one is dropped when it arrives */
  sessionRevision: number
  /** every start begins "uninitialized", whatever token is stored */
  state: SessionState
  mode: AuthMode
  userId: string | null
  /** an account counts only while signing in is on; not known before the first update */
  allowCredentialed?: boolean
}

/** Its entry in the phone's key store. */
export const storedSession = 'persist:auth'

const valuesOf = (claim: unknown): unknown[] => {
  if (typeof claim === 'string') return claim.split(/[\s,]+/).filter(Boolean)
  return Array.isArray(claim) ? claim.filter((value) => typeof value === 'string') : []
}

const isAnonymous = (value: unknown) => String(value).toLowerCase() === 'anonymous'

export function getTokenSessionType(token?: AuthModel | null): TokenSessionType {
  if (!token) return 'unknown'
  const claims = token.accessToken.includes('.') ? decodeJwtPayload(token.accessToken) : null
  const kinds = [...valuesOf(claims?.amr), ...valuesOf(claims?.authorities)]
  if (kinds.length) return kinds.some(isAnonymous) ? 'anonymous' : 'credentialed'
  // some builds have stored a list
  return String(token.scope).split(/[ ,]/).includes('anonymous') ? 'anonymous' : 'unknown'
}

export const isAnonymousSessionToken = (token?: AuthModel | null) => getTokenSessionType(token) !== 'credentialed'

export const isCredentialedSession = ({ token, allowCredentialed }: AuthState) =>
  allowCredentialed === true && getTokenSessionType(token) === 'credentialed'

/** What the token makes of the session at this moment. */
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

/** "anonymous" first, then every other scope once. */
export function ensureAnonymousScope(scope = '', more = ''): string {
  const scopes = new Set(['anonymous', ...scope.split(/\s+/), ...more.split(/\s+/)])
  scopes.delete('')
  return [...scopes].join(' ')
}

const deadToken = /invalid_grant|provided authorization grant|refresh token is invalid, expired, revoked/i

/** The refresh token is dead and the session over. Any other failure passes. */
export function isTerminalRefreshTokenError(error: unknown): boolean {
  if (typeof error === 'string') return deadToken.test(error)
  const failure = error as { code?: unknown; params?: { error?: unknown }; error?: unknown } | null | undefined
  if (failure?.code === 'invalid_grant' || failure?.params?.error === 'invalid_grant') return true
  return deadToken.test(error instanceof Error ? error.message : String(failure?.error ?? ''))
}

export const isValidDiscoveryDocument = (document?: Provider | null): boolean =>
  [document?.tokenEndpoint, document?.revocationEndpoint, document?.endSessionEndpoint].every(
    (address) => (address?.trim().length ?? 0) >= 4,
  )
