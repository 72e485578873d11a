import type { StoreApi } from '@core/state/store/store'
import { authUpdateAsync } from './authUpdate'
import { compileAuthStatus } from './session'

/**
 * For a request that changes an account: it goes past the gateway, and only once. A session that has run out is refreshed first. That may
 * end it, and the guest may sign in as somebody else meanwhile: `send` gets the access token in the very moment in which the account is
 * seen to be the one of before, or is not called at all.
 */
export async function withAccountToken<Reply>(api: StoreApi, send: (accessToken: string) => Promise<Reply>): Promise<Reply> {
  const before = api.getState().auth
  if (compileAuthStatus(before).state === 'expired') await api.dispatch(authUpdateAsync())

  const { state, mode, token, userId } = compileAuthStatus(api.getState().auth)
  if (!token || !userId || userId !== before.userId || state !== 'authenticated' || mode !== 'credentialed') {
    throw new Error('The account is not signed in any more')
  }
  return send(token.accessToken)
}
