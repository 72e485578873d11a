import type { RootState } from '@core/frame/start/createAppStore'
import { readSecureEntry, removeSecureEntry } from '@core/state/store/secureEntry'
import type { StoreApi } from '@core/state/store/store'
import { runExclusive } from '@device/runExclusive'
import * as secureStore from '@device/secureStore'
import { isAuthTokenValid, tokenExpiresAt } from './accessToken'
import { setToken } from './authActions'
import { refreshGrant } from './refreshGrant'

export const BG_AUTH_STORAGE_KEY = 'temp_background_auth'

/** What tasks that run without the store need to call the platform. The client's secret is not among it: the build has it. */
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

const isWhole = ({ pushToken, ...needed }: Draft): boolean =>
  typeof pushToken === 'string' && neverEmpty.every((field) => needed[field]?.length)

const neverEmpty = [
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
    // earlier builds stored the secret
    const { clientSecret, ...bundle } = JSON.parse(text)
    return isWhole(bundle) ? bundle : null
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

/** The store and a task write at any time, and neither may undo what the other has just learnt. */
const replace = (next: (stored: BackgroundAuthStorage | null) => Draft | null) =>
  runExclusive('background auth', async () => {
    const bundle = next(await load().catch(() => null))
    if (bundle) await secureStore.setItem(BG_AUTH_STORAGE_KEY, JSON.stringify(bundle))
  })

type Held = { accessToken?: string | null; refreshToken?: string | null; userId?: string | null }

/**
 * Each refresh token works once. The app and a background task may both refresh, and be closed before the other has heard of it: of two
 * pairs of tokens the later one is good.
 */
const isLater = (one: Held, other: Held) =>
  one.userId === other.userId &&
  one.refreshToken !== other.refreshToken &&
  tokenExpiresAt(one.accessToken ?? '') > tokenExpiresAt(other.accessToken ?? '')

/** Hands the session to the tasks that run without the store. Part of one is of no use to them: then nothing changes. */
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
  if (!isWhole(bundle) || !app.auth?.clientSecret) return
  await replace((stored) => (stored && isLater(stored, bundle) ? null : bundle))
}

/** The session as a background task needs it, with an access token that is still good. */
export async function bgasLoadAndRefresh(): Promise<BackgroundAuthStorage> {
  const bundle = await load()
  if (isAuthTokenValid(bundle.accessToken)) return bundle

  const { tokenEndpoint, clientId, scopes, accessToken, refreshToken } = bundle
  const client = { clientId, clientSecret: process.env.EXPO_PUBLIC_CLIENT_SECRET, scopeList: scopes }
  const tokens = await refreshGrant({ tokenEndpoint }, client, { accessToken, refreshToken, scope: '' })
  console.log('updated background access token')

  const refreshed = { ...bundle, accessToken: tokens.accessToken, refreshToken: tokens.refreshToken ?? refreshToken }
  // the guest may have signed out meanwhile, or the store refreshed too
  await replace((stored) => (stored?.refreshToken === refreshToken ? refreshed : null))
  return refreshed
}

/** Takes over tokens that the store has never got, or has not kept: its own refresh token is spent then. False: there are none. */
export async function adoptBackgroundTokens({ getState, dispatch }: StoreApi): Promise<boolean> {
  const bundle = await load().catch(() => null)
  const { token, userId, sessionRevision } = getState().auth
  if (!bundle || !token || !isLater(bundle, { ...token, userId })) return false
  const { accessToken, refreshToken } = bundle
  dispatch(setToken({ token: { accessToken, refreshToken }, authRevision: sessionRevision }))
  return true
}

export const clearBackgroundAuthStorage = (): Promise<void> => runExclusive('background auth', () => removeSecureEntry(BG_AUTH_STORAGE_KEY))
