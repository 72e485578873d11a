import { dedupe } from '@core/state/store/dedupe'
import { describeFailure } from '@core/state/store/describeFailure'
import { createAppAsyncThunk, type StoreApi } from '@core/state/store/store'
import type { Provider } from '@device/signIn'
import { discover } from '@device/tokens'
import { isTerminalRefreshTokenError, isValidDiscoveryDocument } from './session'

export const authOidcFetchDiscoveryAsync = createAppAsyncThunk<[discoveryUrl: string, document: Provider], void>(
  'auth/oidcFetchDiscovery',
  async (_, { getState }) => {
    const discoveryUrl = getState().app.auth?.discoveryUrl
    if (!discoveryUrl) {
      console.error('[auth] Discovery URL not defined in client config')
      throw new Error('discovery URL not defined')
    }
    try {
      const document = await discover(discoveryUrl)
      if (!isValidDiscoveryDocument(document)) {
        console.error('[auth] Invalid discovery document fetched:', document)
        throw new Error('Invalid discovery document')
      }
      console.log('[auth] Discovery document resolved:', discoveryUrl)
      return [discoveryUrl, document]
    } catch (error) {
      console.error('[auth] Failed to fetch discovery document:', describeFailure(error))
      throw error
    }
  },
)

/** Returns the endpoints of the identity service, or undefined if they cannot be loaded. Loads them once per session. */
export async function getSingletonDiscovery({ getState, dispatch }: StoreApi): Promise<Provider | undefined> {
  const { auth, app } = getState()
  if (!app.auth?.discoveryUrl) return undefined
  return auth.discoveryDocument?.[1] ?? loadDiscovery(dispatch)
}

const loadDiscovery = (dispatch: StoreApi['dispatch']) =>
  dedupe('discovery', async () => {
    const fetched = await dispatch(authOidcFetchDiscoveryAsync())
    return authOidcFetchDiscoveryAsync.fulfilled.match(fetched) ? fetched.payload[1] : undefined
  })

/** Requests tokens from the known endpoints. If that fails and the endpoints have changed, retries with the new ones. */
export async function withRediscovery<Tokens>(
  { dispatch }: StoreApi,
  knownProvider: Provider,
  request: (provider: Provider) => Promise<Tokens>,
) {
  try {
    return await request(knownProvider)
  } catch (error) {
    if (isTerminalRefreshTokenError(error)) throw error
    const found = await loadDiscovery(dispatch)
    if (!found || found.tokenEndpoint === knownProvider.tokenEndpoint) throw error
    return request(found)
  }
}

export const authEnsureDiscoveryAsync = createAppAsyncThunk<Provider | undefined, void>('auth/ensureDiscovery', (_, api) =>
  getSingletonDiscovery(api),
)
