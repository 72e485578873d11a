import type { RootState } from '@core/frame/createAppStore'
import { awaitedAsync, awaitedReducer } from './awaited'
import { sliceModule } from './sliceModule'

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

export type SessionState = 'uninitialized' | 'processing' | 'authenticated' | 'expired' | 'anonymous'
export type AuthMode = 'anonymous' | 'credentialed'

export type AuthState = {
  token: AuthModel | null
  /** every start begins "uninitialized", whatever token is stored */
  state: SessionState
  mode: AuthMode
  userId: string | null
}

const initialState: AuthState = { token: null, state: 'uninitialized', mode: 'anonymous', userId: null }

export const authOidcExchangeCodeAsync = awaitedAsync('auth/oidcExchangeCode')
export const authFetchAccountProfileAsync = awaitedAsync('auth/fetchAccountProfile')

export const selectAuthState = (state: RootState) => state.auth.state
export const selectAuthMode = (state: RootState) => state.auth.mode
export const selectAuthUserId = (state: RootState) => state.auth.userId
/** The session can carry requests for content. */
export const selectCanLoadInitialContent = (state: RootState) => state.auth.state === 'authenticated' || state.auth.state === 'anonymous'

export default sliceModule('auth', awaitedReducer(initialState), { allBut: ['state'], secure: true })
