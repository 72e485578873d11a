import { dedupe, isInFlight } from '@core/state/store/dedupe'
import { describeFailure } from '@core/state/store/describeFailure'
import { createAppAsyncThunk, type StoreApi } from '@core/state/store/store'
import { grantTimeoutMs } from '@device/tokens'
import { isAuthTokenValid, syncClockWithToken } from './accessToken'
import { getSingletonDiscovery, withRediscovery } from './discovery'
import { FetchError, fetchJsonWrapper } from './fetchJson'
import { type AuthModel, ensureAnonymousScope } from './session'

type TokenReply = {
  access_token?: string
  refresh_token?: string
  id_token?: string
  token_type?: string
  scope?: string
  expires_in?: number
  iat?: number
}

/** Requests an anonymous session, which guests use until they sign in. */
export const authGetAnonymousOauthTokenAsync = createAppAsyncThunk<{ token: AuthModel; authRevision: number } | undefined, void>(
  'auth/anonOauthToken',
  async (_, api) => {
    const { auth, app } = api.getState()
    if (!app.auth) {
      console.warn('[auth] No client auth config available. Skipping anonymous token fetch.')
      return undefined
    }
    const provider = await getSingletonDiscovery(api)
    if (!provider) {
      console.warn('[auth] Discovery document unavailable. Cannot fetch anonymous token.')
      return undefined
    }
    if (!provider.tokenEndpoint) {
      console.error('[auth] Token endpoint missing in discovery document.')
      throw new Error('Token endpoint undefined')
    }

    const { clientId, clientSecret, scopeList } = app.auth
    const form = { grant_type: 'urn:halvo:oauth2:grant-type:anonymous', scope: `anonymous ${scopeList.join(' ') || 'openid'}` }
    try {
      const reply = await withRediscovery(api, provider, ({ tokenEndpoint = '' }) =>
        fetchJsonWrapper<TokenReply>(
          tokenEndpoint,
          { method: 'POST', body: new URLSearchParams(form).toString() },
          { Authorization: `Basic ${btoa(`${clientId}:${clientSecret}`)}`, 'Content-Type': 'application/x-www-form-urlencoded' },
          grantTimeoutMs,
        ),
      )
      if (!reply?.access_token) {
        console.warn('[auth] Anonymous token fetch returned invalid response:', Object.keys(reply ?? {}))
        throw new Error('Anonymous token fetch failed: invalid response')
      }
      syncClockWithToken(reply.access_token, reply.expires_in)
      return { token: convertToAuthModel(reply.access_token, reply), authRevision: auth.sessionRevision }
    } catch (error) {
      if (error instanceof FetchError) console.warn('[auth] Anonymous token fetch failed:', describeFailure(error))
      else console.error('[auth] Unexpected error fetching anonymous token:', describeFailure(error))
      throw error
    }
  },
)

/** Creates the first session if there is none, because the platform rejects requests without a token. Rejects if that fails. */
export async function waitForSession(api: StoreApi): Promise<void> {
  const { auth, app } = api.getState()
  if (auth.token || !app.auth?.discoveryUrl) return
  if (!(await getSingletonAnonymousToken(api))) throw new Error('No session could be created')
}

const convertToAuthModel = (accessToken: string, reply: TokenReply): AuthModel => ({
  accessToken,
  refreshToken: reply.refresh_token,
  idToken: reply.id_token,
  tokenType: reply.token_type,
  scope: ensureAnonymousScope(reply.scope),
  expiresIn: reply.expires_in,
  issuedAt: reply.iat,
})

/** Returns the session's access token, or that of a new anonymous session if it is not valid. Returns undefined on failure. */
export async function getSingletonAnonymousToken(api: StoreApi): Promise<string | undefined> {
  const { token, sessionRevision } = api.getState().auth
  if (token && isAuthTokenValid(token.accessToken)) return token.accessToken

  const flight = `anonymous token of session ${sessionRevision}`
  if (isInFlight(flight)) console.log('[auth] Reusing in-progress anonymous token fetch')
  return dedupe(flight, async () => {
    const fetched = await api.dispatch(authGetAnonymousOauthTokenAsync())
    if (!authGetAnonymousOauthTokenAsync.fulfilled.match(fetched) || !fetched.payload) {
      console.warn('[auth] Anonymous token fetch returned invalid data')
      return undefined
    }
    console.log('[auth] Anonymous token fetched successfully')
    return fetched.payload.token.accessToken
  })
}
