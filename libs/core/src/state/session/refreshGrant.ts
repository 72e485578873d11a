import { oneFlight } from '@core/state/store/oneFlight'
import type { Provider, Tokens } from '@device/signIn'
import { refreshTokens } from '@device/tokens'
import { setClockBy } from './accessToken'
import { type AuthModel, getTokenSessionType } from './session'

type OidcClient = { clientId: string; clientSecret?: string; scopeList: string[] }

/**
 * Spends a refresh token. The store's session and the background tasks hold the same one, and each answer brings the next:
 * sent twice at once, it would part them.
 */
export function refreshGrant(provider: Provider, { clientId, clientSecret, scopeList }: OidcClient, token: AuthModel): Promise<Tokens> {
  const refreshToken = token.refreshToken ?? ''
  // a service refuses a scope that the session never had
  const scopes = getTokenSessionType(token) === 'anonymous' ? [...scopeList, 'anonymous'] : scopeList
  return oneFlight(`refresh grant ${refreshToken}`, async () => {
    const tokens = await refreshTokens(provider, { clientId, clientSecret, scopes, refreshToken })
    setClockBy(tokens.accessToken, tokens.expiresIn)
    return tokens
  })
}
