import { dedupe } from '@core/state/store/dedupe'
import type { Provider, Tokens } from '@device/signIn'
import { refreshTokens } from '@device/tokens'
import { syncClockWithToken } from './accessToken'
import { type AuthModel, getTokenSessionType } from './session'

type OidcClient = { clientId: string; clientSecret?: string; scopeList: string[] }

/**
 * Trades a refresh token for new tokens, the next refresh token among them. It works only once, and the store and the background tasks
 * hold the same one: when both send it at the same time, they share one request.
 */
export function refreshGrant(provider: Provider, { clientId, clientSecret, scopeList }: OidcClient, token: AuthModel): Promise<Tokens> {
  const refreshToken = token.refreshToken ?? ''
  // a service refuses a scope that the session never had
  const scopes = getTokenSessionType(token) === 'anonymous' ? [...scopeList, 'anonymous'] : scopeList
  return dedupe(`refresh grant ${refreshToken}`, async () => {
    const tokens = await refreshTokens(provider, { clientId, clientSecret, scopes, refreshToken })
    syncClockWithToken(tokens.accessToken, tokens.expiresIn)
    return tokens
  })
}
