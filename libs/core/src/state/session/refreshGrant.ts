import { dedupe } from '@core/state/store/dedupe'
import type { Provider, Tokens } from '@device/signIn'
import { refreshTokens } from '@device/tokens'
import { syncClockWithToken } from './accessToken'
import { type AuthModel, getTokenSessionType } from './session'

type OidcClient = { clientId: string; clientSecret?: string; scopeList: string[] }

/**
 * Exchanges a refresh token for new tokens, including the next refresh token. Each works only once, and the store and background tasks have
 * the same one, so simultaneous calls share one request.
 */
export function refreshGrant(provider: Provider, { clientId, clientSecret, scopeList }: OidcClient, token: AuthModel): Promise<Tokens> {
  const refreshToken = token.refreshToken ?? ''
  // the identity service rejects scopes that the session never had
  const scopes = getTokenSessionType(token) === 'anonymous' ? [...scopeList, 'anonymous'] : scopeList
  return dedupe(`refresh grant ${refreshToken}`, async () => {
    const tokens = await refreshTokens(provider, { clientId, clientSecret, scopes, refreshToken })
    syncClockWithToken(tokens.accessToken, tokens.expiresIn)
    return tokens
  })
}
