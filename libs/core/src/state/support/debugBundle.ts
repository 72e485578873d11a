import type { RootState } from '@core/frame/start/createAppStore'
import { tokenExpiresAt } from '@core/state/session/accessToken'
import type { AuthState } from '@core/state/session/session'
import type { AppState } from '@core/state/store/app'
import { appInfo } from '@device/appInfo'
import { redact } from './redact'

export const DEFAULT_DEBUG_UPLOAD_SLICES = [
  'auth',
  'user',
  'venue',
  'app',
  'connectivity',
  'entitlement',
  'event',
  'plan',
  'product',
  'poi',
  'experience',
  'tandri',
  'venueSelection',
  'dynamicConfig',
]

/** The data that the app sends to support. */
export type DebugBundle = ReturnType<typeof buildDebugBundle>

const summaryOf = ({ token, ...auth }: AuthState) => ({
  mode: auth.mode,
  state: auth.state,
  userId: auth.userId,
  sessionRevision: auth.sessionRevision,
  allowCredentialed: auth.allowCredentialed,
  tokenExpiry: tokenExpiresAt(token?.accessToken),
  hasAccessToken: Boolean(token?.accessToken),
  hasRefreshToken: Boolean(token?.refreshToken),
})

/** The members of `meta` and `device` are sent in this order. */
export function buildDebugBundle(state: RootState, app: AppState) {
  const { accessToken, refreshToken, idToken } = state.auth.token ?? {}
  const secrets = [accessToken, refreshToken, idToken, app.auth?.clientSecret, app.identityPassword].flatMap((secret) => secret || [])
  const slices: Record<string, unknown> = { ...state, auth: summaryOf(state.auth) }
  const names = (app.debugUpload?.slices ?? DEFAULT_DEBUG_UPLOAD_SLICES).filter((name) => slices[name] !== undefined)
  const { model, system, systemVersion, version, build } = appInfo()

  return {
    state: Object.fromEntries(names.map((name) => [name, redact(slices[name], secrets)])),
    meta: {
      gitCommitHash: app.debugUpload?.gitCommitHash,
      appEnv: app.debugUpload?.appEnv,
      appId: app.appId,
      customerId: app.customerId,
      appUserId: app.appUserId,
      timestamp: new Date().toISOString(),
    },
    device: { model, systemName: system, systemVersion, appVersion: version, buildNumber: build },
  }
}
