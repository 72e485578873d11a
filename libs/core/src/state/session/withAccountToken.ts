import type { StoreApi } from '@core/state/store/store'
import { authUpdateAsync } from './authUpdate'
import { compileAuthStatus } from './session'

/**
 * For requests that change an account: sends them only once, without the gateway's retry. Refreshes an expired session first. Throws
 * without calling `send` if the guest is then signed out, or signed in with another account.
 */
export async function withAccountToken<Reply>(api: StoreApi, send: (accessToken: string) => Promise<Reply>): Promise<Reply> {
  const before = api.getState().auth
  if (compileAuthStatus(before).state === 'expired') await api.dispatch(authUpdateAsync())

  const { state, mode, token, userId } = compileAuthStatus(api.getState().auth)
  if (!token || !userId || userId !== before.userId || state !== 'authenticated' || mode !== 'credentialed') {
    throw new Error('The account is no longer signed in')
  }
  return send(token.accessToken)
}
