import type { RootState } from '@core/frame/start/createAppStore'
import { describeFailure } from '@core/state/store/describeFailure'
import * as secureEntry from '@core/state/store/secureEntry'
import { createAppAsyncThunk } from '@core/state/store/store'
import { revokeToken } from '@device/tokens'
import { getTokenUserId } from './accessToken'
import { clearAll, invalidateToken, signedOut } from './authActions'
import { clearBackgroundAuthStorage } from './backgroundAuth'
import { compileAuthStatus, sessionStorageKey } from './session'

/** Returns false if there is no refresh token or endpoint. Rejects if the request fails. */
async function revoke({ auth, app }: RootState): Promise<boolean> {
  const refreshToken = auth.token?.refreshToken
  const provider = auth.discoveryDocument?.[1]
  if (!refreshToken || !provider || !app.auth) return false
  const { clientId, clientSecret } = app.auth
  await revokeToken(provider, { clientId, clientSecret }, refreshToken)
  return true
}

/**
 * Ends the session on this phone. Then revokes it at the identity service, if it is an account's and has not expired. The guest is signed
 * out even if that fails.
 */
export const authLogoutAsync = createAppAsyncThunk<boolean, void>('auth/logout', async (_, { getState, dispatch }) => {
  const before = getState()
  const { state, mode } = compileAuthStatus(before.auth)
  // remove the stored session first: the guest may close the app as soon as it shows that they are signed out
  await secureEntry.removeItem(sessionStorageKey).catch(warn('stored session'))
  dispatch(signedOut())
  dispatch(clearAll())
  await clearBackgroundAuthStorage().catch(warn('background auth storage'))

  const isAccount = state === 'authenticated' && mode === 'credentialed'
  try {
    const wasRevoked = isAccount && (await revoke(before))
    console.log(wasRevoked ? '[auth] Refresh token revoked' : '[auth] No refresh token to revoke')
  } catch (error) {
    console.warn('[auth] Failed to revoke refresh token:', describeFailure(error))
  }
  console.log('[auth] Logout complete')
  return true
})

const warn = (what: string) => (error: unknown) => console.warn(`[auth] Failed to clear ${what}:`, describeFailure(error))

type Invalidated = {
  revokeAttempted: boolean
  revokeSucceeded: boolean
  authUserIdBefore: string | null
  storedAuthUserIdAfterInvalidate: string | null
}

/** For testing: makes both tokens of the session invalid, to see how the app recovers. */
export const authRevokeRefreshAndInvalidateAccessTokenAsync = createAppAsyncThunk<Invalidated, void>(
  'auth/revokeRefreshAndInvalidateAccessToken',
  async (_, { getState, dispatch }) => {
    const { auth } = getState()
    const authUserIdBefore = auth.userId ?? (auth.token && getTokenUserId(auth.token.accessToken))
    const outcome = await revoke(getState()).then(
      (wasRevoked) => (wasRevoked ? 'revoked' : 'skipped'),
      (error) => {
        console.warn('[auth][qa] Failed to revoke refresh token:', describeFailure(error))
        return 'refused'
      },
    )
    if (outcome === 'revoked') console.log('[auth][qa] Refresh token revoked successfully')
    if (outcome === 'skipped') console.warn('[auth][qa] Skipping refresh token revoke (missing refresh token or discovery document)')

    dispatch(invalidateToken())
    const result = {
      authUserIdBefore,
      storedAuthUserIdAfterInvalidate: getState().auth.userId,
      revokeAttempted: outcome !== 'skipped',
      revokeSucceeded: outcome === 'revoked',
    }
    console.log('[auth][qa] Revoke refresh + invalidate access complete:', result)
    return result
  },
)
