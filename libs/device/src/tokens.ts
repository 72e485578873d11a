import type { Client, Provider, Tokens } from './signIn'
import { withTimeout } from './withTimeout'

type Reply = { error?: string; error_description?: string } & Record<string, unknown>

/** Callers use the code, such as "invalid_grant", to distinguish a refusal from a service that is down. */
export function authError(reply: Reply): Error {
  return Object.assign(new Error(reply.error_description ?? reply.error), { code: reply.error, params: reply })
}

const defaultTimeoutMs = 20_000
/** For new tokens. A code or refresh token works only once, so the app must not give up on a slow response. */
export const grantTimeoutMs = 60_000

const send = (url: string, request: RequestInit, requestName: string, timeoutMs = defaultTimeoutMs) =>
  withTimeout(timeoutMs, async (signal) => readReply(await fetch(url, { ...request, signal }), requestName))

async function readReply(response: Response, requestName: string): Promise<Reply> {
  const reply: Reply | null = await response.json().catch(() => null)
  if (reply?.error) throw authError(reply)
  if (!response.ok) throw new Error(`The identity service returned ${response.status} for ${requestName}`)
  return reply ?? {}
}

async function post(url: string | undefined, { clientId, clientSecret }: Client, fields: Record<string, string>): Promise<Reply> {
  if (!url) throw new Error('The identity service has no endpoint for this')
  const headers: Record<string, string> = { Accept: 'application/json', 'Content-Type': 'application/x-www-form-urlencoded' }
  const body = new URLSearchParams(fields)
  // in one place only: identity services reject requests that identify the client twice
  if (clientSecret) headers.Authorization = `Basic ${btoa(`${encodeURIComponent(clientId)}:${encodeURIComponent(clientSecret)}`)}`
  else body.set('client_id', clientId)
  const request = { method: 'POST', headers, body: body.toString() }
  return fields.grant_type ? send(url, request, fields.grant_type, grantTimeoutMs) : send(url, request, 'a revocation')
}

async function requestTokens(provider: Provider, client: Client, fields: Record<string, string>): Promise<Tokens> {
  const scope = client.scopes && { scope: client.scopes.join(' ') }
  const reply = await post(provider.tokenEndpoint, client, { ...client.extraParams, ...scope, ...fields })
  if (typeof reply.access_token !== 'string') throw new Error('The identity service responded without an access token')
  return {
    accessToken: reply.access_token,
    refreshToken: reply.refresh_token as string | undefined,
    idToken: reply.id_token as string | undefined,
    tokenType: (reply.token_type as string | undefined) ?? 'bearer',
    scope: reply.scope as string | undefined,
    issuedAt: Math.floor(Date.now() / 1000),
    expiresIn: reply.expires_in as number | undefined,
  }
}

export async function discover(issuer: string): Promise<Provider> {
  const url = `${issuer.replace(/\/$/, '')}/.well-known/openid-configuration`
  const reply = (await send(url, { headers: { Accept: 'application/json' } }, 'discovery')) as Record<string, string | undefined>
  return {
    authorizationEndpoint: reply.authorization_endpoint,
    tokenEndpoint: reply.token_endpoint,
    revocationEndpoint: reply.revocation_endpoint,
    endSessionEndpoint: reply.end_session_endpoint,
  }
}

/** Pass the `codeVerifier` from `prepareSignIn` in `extraParams` as `code_verifier` (PKCE). */
export function exchangeCode(provider: Provider, client: Client & { code: string; redirectUri: string }): Promise<Tokens> {
  return requestTokens(provider, client, { grant_type: 'authorization_code', code: client.code, redirect_uri: client.redirectUri })
}

export function refreshTokens(provider: Provider, client: Client & { refreshToken: string }): Promise<Tokens> {
  return requestTokens(provider, client, { grant_type: 'refresh_token', refresh_token: client.refreshToken })
}

export async function revokeToken(provider: Provider, client: Client, refreshToken: string): Promise<void> {
  await post(provider.revocationEndpoint, client, { token: refreshToken, token_type_hint: 'refresh_token' })
}
