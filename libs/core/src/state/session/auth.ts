import type { RootState } from '@core/frame/start/createAppStore'
import { sliceModule } from '@core/state/store/sliceModule'
import { createReducer, createSelector } from '@reduxjs/toolkit'
import { decodeJwtPayload, getTokenUserId, hasUuidChanged, isAuthTokenValid, platformTime, tokenExpiresAt } from './accessToken'
import { authGetAnonymousOauthTokenAsync } from './anonymousSession'
import { clearAll, invalidateToken, sessionFound, setAnonymousMode, setToken } from './authActions'
import { authOidcRefreshAsync, authUpdateAsync } from './authUpdate'
import { authOidcFetchDiscoveryAsync } from './discovery'
import { type AuthModel, type AuthState, compileAuthStatus } from './session'
import { authOidcExchangeCodeAsync, authOidcPromptAsync } from './signIn'

const initialState: AuthState = {
  token: null,
  discoveryDocument: null,
  sessionRevision: 0,
  state: 'uninitialized',
  mode: 'anonymous',
  userId: null,
}

/** Whether a result belongs to an earlier session. */
function isStale(state: AuthState, authRevision: number | undefined, label: string) {
  const isLate = authRevision !== undefined && authRevision !== state.sessionRevision
  if (isLate) console.warn(`[auth] Ignoring stale ${label} after auth reset`)
  return isLate
}

function storeToken(state: AuthState, token: AuthModel, event: string) {
  state.token = token
  state.userId = getTokenUserId(token.accessToken)
  console.log(`[auth][uuid] Current auth UUID after ${event}:`, state.userId ?? 'none')
}

const definedFields = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined && value !== null)) as Partial<Fields>

const merged = (state: AuthState, token: Partial<AuthModel>) => ({ ...state.token, ...definedFields(token) }) as AuthModel

function updateStatus(state: AuthState) {
  const compiled = compileAuthStatus(state)
  state.state = compiled.state
  state.mode = compiled.mode
}

function endSession(state: AuthState) {
  state.token = null
  state.mode = 'anonymous'
  state.userId = null
  state.sessionRevision += 1
}

const reducer = createReducer(initialState, (builder) =>
  builder
    .addCase(setToken, (state, { payload: { token, authRevision } }) => {
      if (!isStale(state, authRevision, 'token update')) storeToken(state, merged(state, token), 'setToken')
    })
    .addCase(sessionFound, (state, { payload }) => {
      state.allowCredentialed = payload.allowCredentialed
      updateStatus(state)
    })
    .addCase(clearAll, (state) => {
      endSession(state)
      state.state = 'uninitialized'
      state.discoveryDocument = null
    })
    .addCase(setAnonymousMode, (state) => {
      endSession(state)
      state.state = 'anonymous'
    })
    .addCase(invalidateToken, (state) => {
      if (state.token) Object.assign(state.token, { accessToken: 'INVALID', expiresIn: 0 })
    })
    .addCase(authOidcFetchDiscoveryAsync.fulfilled, (state, { payload }) => {
      // keep the same object if nothing has changed, so that listeners do not run
      if (JSON.stringify(state.discoveryDocument) !== JSON.stringify(payload)) state.discoveryDocument = payload
    })
    .addCase(authOidcPromptAsync.pending, (state) => {
      state.state = 'processing'
    })
    .addCase(authOidcPromptAsync.fulfilled, (state, { payload, meta }) => {
      if (payload.type === 'success' && meta.arg.isSignupFlow) state.state = 'authenticated'
      else console.log('[auth] Prompt fulfilled:', payload.type)
    })
    .addCase(authOidcExchangeCodeAsync.fulfilled, (state, { payload: { token, authRevision } }) => {
      if (isStale(state, authRevision, 'code exchange')) return
      if (hasUuidChanged(state.token?.accessToken, token.accessToken)) console.log('[auth] UUID changed, purge old cached data')
      storeToken(state, token, 'code exchange')
      updateStatus(state)
      // drops the result of a refresh of the previous session that is still running
      state.sessionRevision += 1
      console.log('[auth] Code exchange complete:', { mode: state.mode, state: state.state })
    })
    .addCase(authOidcRefreshAsync.fulfilled, (state, { payload: { token, authRevision } }) => {
      if (isStale(state, authRevision, 'refresh result')) return
      console.log('[auth] Token refresh fulfilled')
      storeToken(state, merged(state, token), 'refresh')
      updateStatus(state)
    })
    .addCase(authGetAnonymousOauthTokenAsync.fulfilled, (state, { payload }) => {
      if (!payload || isStale(state, payload.authRevision, 'anonymous token bootstrap')) return
      storeToken(state, payload.token, 'anonymous bootstrap')
      state.mode = 'anonymous'
      state.state = 'anonymous'
    })
    .addCase(authUpdateAsync.fulfilled, (state, { payload }) => {
      state.allowCredentialed = payload.allowCredentialed
      updateStatus(state)
      state.userId = state.token && getTokenUserId(state.token.accessToken)
    }),
)

export const selectRawAuthToken = (state: RootState) => state.auth.token
export const selectAuthState = (state: RootState) => state.auth.state
export const selectAuthMode = (state: RootState) => state.auth.mode
/** An expired session still counts as signed in, because it cannot be refreshed without a network. */
export const selectIsSignedIn = ({ auth: { mode, state } }: RootState) =>
  mode === 'credentialed' && (state === 'authenticated' || state === 'expired')
export const selectAuthUserId = (state: RootState) => state.auth.userId
export const selectAuthDiscovery = (state: RootState) => state.auth.discoveryDocument?.[1] ?? null

/** Whether downloaded content may be shown: with any session, also an expired one, and between two sessions, but not before the first. */
export const selectCanShowContent = ({ auth: { state, token, sessionRevision } }: RootState) =>
  state !== 'uninitialized' || (!token && sessionRevision > 0)

/** Whether the session allows requests for content. */
export const selectCanLoadInitialContent = (state: RootState) => state.auth.state === 'authenticated' || state.auth.state === 'anonymous'

/** Whether the access token is valid for at least another minute. */
export const selectIsAuthTokenValid = (state: RootState) => isAuthTokenValid(state.auth.token?.accessToken)

/** In ms since 1970; 0 if unknown. */
export const selectTokenExpiry = (state: RootState) => tokenExpiresAt(state.auth.token?.accessToken)

/** Whether the access token has expired. Do not load content then: the app refreshes the session first, then reloads all content. */
export function selectIsTokenExpired(state: RootState): boolean {
  const end = selectTokenExpiry(state)
  return end > 0 && end < platformTime()
}

export const selectUserEmail = createSelector(
  (state: RootState) => state.auth.token?.idToken,
  (idToken): string | null => {
    const email = idToken && decodeJwtPayload(idToken)?.email
    return typeof email === 'string' && email ? email : null
  },
)

export default sliceModule('auth', reducer, { except: ['state'], secure: true })
