import type { RootState } from '@core/frame/start/createAppStore'
import { readSecureEntry, removeSecureEntry } from '@core/state/store/secureEntry'
import type { StoreApi } from '@core/state/store/store'
import { runExclusive } from '@device/runExclusive'
import * as secureStore from '@device/secureStore'
import { isAuthTokenValid, tokenExpiresAt } from './accessToken'
import { setToken } from './authActions'
import { refreshGrant } from './refreshGrant'

export const BG_AUTH_STORAGE_KEY = 'temp_background_auth'

/** The session data for background tasks, which run without the store. The client secret is not stored: it is a build setting. */
export type BackgroundAuthStorage = {
  tokenEndpoint: string
  refreshToken: string
  accessToken: string
  clientId: string
  scopes: string[]
  baseUrl: string
  appId: string
  appUserId: string
  customerId: string
  pushToken: string
  userId: string
}

type Draft = { [Field in keyof BackgroundAuthStorage]?: BackgroundAuthStorage[Field] | null }

const isComplete = ({ pushToken, ...needed }: Draft): boolean =>
  typeof pushToken === 'string' && requiredFields.every((field) => needed[field]?.length)

const requiredFields = [
  'tokenEndpoint',
  'refreshToken',
  'accessToken',
  'scopes',
  'clientId',
  'baseUrl',
  'customerId',
  'appUserId',
  'userId',
  'appId',
] as const

function parse(text: string): BackgroundAuthStorage | null {
  try {
    // earlier versions of the app stored the secret
    const { clientSecret, ...bundle } = JSON.parse(text)
    return isComplete(bundle) ? bundle : null
  } catch {
    return null
  }
}

async function load(): Promise<BackgroundAuthStorage> {
  const text = await readSecureEntry(BG_AUTH_STORAGE_KEY, (plain) => JSON.stringify(parse(plain)))
  if (text === null) throw new Error('no background auth storage yet')
  const bundle = parse(text)
  if (!bundle) throw new Error('failed to load bgas')
  return bundle
}

/** Writes the entry that `next` returns, or nothing for null. Locked, because the app and a background task may write at the same time. */
const updateStored = (next: (stored: BackgroundAuthStorage | null) => Draft | null) =>
  runExclusive('background auth', async () => {
    const bundle = next(await load().catch(() => null))
    if (bundle) await secureStore.setItem(BG_AUTH_STORAGE_KEY, JSON.stringify(bundle))
  })

type TokenPair = { accessToken?: string | null; refreshToken?: string | null; userId?: string | null }

/**
 * Whether the first pair of tokens is newer. Each refresh token works only once, and the app or a background task may be closed before it
 * has passed on the new one. Only the newest pair is valid.
 */
const isNewer = (one: TokenPair, other: TokenPair) =>
  one.userId === other.userId &&
  one.refreshToken !== other.refreshToken &&
  tokenExpiresAt(one.accessToken ?? '') > tokenExpiresAt(other.accessToken ?? '')

/** Stores the session for background tasks. Does nothing if a part of it is missing. */
export async function syncBackgroundAuthStorage({ auth, app, experience }: RootState): Promise<void> {
  const bundle: Draft = {
    tokenEndpoint: auth.discoveryDocument?.[1].tokenEndpoint,
    refreshToken: auth.token?.refreshToken,
    accessToken: auth.token?.accessToken,
    clientId: app.auth?.clientId,
    scopes: app.auth?.scopeList,
    baseUrl: app.baseUrl,
    appId: app.appId,
    appUserId: app.appUserId,
    customerId: app.customerId,
    pushToken: experience?.pushToken ?? '',
    userId: auth.userId,
  }
  if (!isComplete(bundle) || !app.auth?.clientSecret) return
  await updateStored((stored) => (stored && isNewer(stored, bundle) ? null : bundle))
}

/** Loads the session for a background task, and refreshes an expired access token. Throws if no session is stored. */
export async function bgasLoadAndRefresh(): Promise<BackgroundAuthStorage> {
  const bundle = await load()
  if (isAuthTokenValid(bundle.accessToken)) return bundle

  const { tokenEndpoint, clientId, scopes, accessToken, refreshToken } = bundle
  const client = { clientId, clientSecret: process.env.EXPO_PUBLIC_CLIENT_SECRET, scopeList: scopes }
  // the scope is not stored: the access token itself tells whether the session is anonymous
  const tokens = await refreshGrant({ tokenEndpoint }, client, { accessToken, refreshToken, scope: '' })
  console.log('updated background access token')

  const refreshed = { ...bundle, accessToken: tokens.accessToken, refreshToken: tokens.refreshToken ?? refreshToken }
  // skip this if the guest has signed out or the app has refreshed the session in the meantime
  await updateStored((stored) => (stored?.refreshToken === refreshToken ? refreshed : null))
  return refreshed
}

/** Adopts newer tokens from a background task, which has used up the store's refresh token. Returns whether there were any. */
export async function adoptBackgroundTokens({ getState, dispatch }: StoreApi): Promise<boolean> {
  const bundle = await load().catch(() => null)
  const { token, userId, sessionRevision } = getState().auth
  if (!bundle || !token || !isNewer(bundle, { ...token, userId })) return false
  const { accessToken, refreshToken } = bundle
  dispatch(setToken({ token: { accessToken, refreshToken }, authRevision: sessionRevision }))
  return true
}

export const clearBackgroundAuthStorage = (): Promise<void> => runExclusive('background auth', () => removeSecureEntry(BG_AUTH_STORAGE_KEY))
