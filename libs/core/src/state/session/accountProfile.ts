import type { RootState } from '@core/frame/start/createAppStore'
import { dedupe } from '@core/state/store/dedupe'
import { describeFailure } from '@core/state/store/describeFailure'
import { retries } from '@core/state/store/retries'
import { createAppAsyncThunk, type StoreApi } from '@core/state/store/store'
import { getTokenUserId } from './accessToken'
import { getData } from './fetchJson'
import { invalidateAuthenticatedAccountProfile, selectUserId, selectUserName, setUserName, syncAuthenticatedUserProfile } from './user'

type Field = { value?: unknown } | null

type AccountReply = {
  accountId?: unknown
  profile?: { firstName?: Field; lastName?: Field; email?: Field; phoneNumber?: Field } | null
}

const text = (value: unknown) => (typeof value === 'string' && value.trim()) || undefined

export const getAuthenticatedAccountProfile = ({ accountId, profile }: AccountReply) => ({
  firstName: text(profile?.firstName?.value),
  lastName: text(profile?.lastName?.value),
  email: text(profile?.email?.value) ?? text(accountId),
  phoneNumber: text(profile?.phoneNumber?.value),
})

/** Returns the signed-in account with the URL and headers for loading it, or null if nobody is signed in or no URL is configured. */
export function getSignedInAccount({ auth, app }: RootState) {
  const accessToken = auth.token?.accessToken
  const userId = auth.mode === 'credentialed' && accessToken ? getTokenUserId(accessToken) : null
  // despite its name, this is the path of the account, not only for deleting it
  const path = app.auth?.deleteAccountUrl
  if (!userId || !app.baseUrl || !path) return null
  const url = `${app.baseUrl.replace(/\/$/, '')}/${path.replace(/^\//, '')}`
  return { userId, url, headers: accountHeaders(accessToken) }
}

export const accountHeaders = (accessToken: string | undefined) => ({ Authorization: `Bearer ${accessToken}`, Accept: 'application/json' })

export const isAccountSignedIn = (userId: string, state: RootState) => getSignedInAccount(state)?.userId === userId

export const logAccountFailure = (action: 'fetch' | 'update', error: unknown) =>
  console.warn(`[auth][account-profile] ${action} failed`, describeFailure(error))

/** Stores the name that the guest has entered, but only on this phone. Without a sign-in, it is for the account that they use next. */
export function saveUserName({ getState, dispatch }: StoreApi, name: string) {
  const userId = getSignedInAccount(getState())?.userId
  // remove the profile of a previous account first, or the name would count as that account's
  if (selectUserId(getState()) !== userId) dispatch(syncAuthenticatedUserProfile({ userId }))
  dispatch(setUserName(name))
}

/** Loads the account's profile into the user slice. Returns whether this has succeeded. */
export const authFetchAccountProfileAsync = createAppAsyncThunk<boolean, void>(
  'auth/fetchAccountProfile',
  async (_, { getState, dispatch }) => {
    const account = getSignedInAccount(getState())
    if (!account) return false
    const { userId, url, headers } = account

    const retryKey = `account profile of ${userId}`
    dispatch(invalidateAuthenticatedAccountProfile())
    try {
      const reply = await dedupe(`account ${userId}`, () => getData<AccountReply>(url, headers))
      if (!reply) throw new Error('The account reply is empty')
      const profile = getAuthenticatedAccountProfile(reply)
      retries.cancel(retryKey)
      if (!isAccountSignedIn(userId, getState())) return false
      dispatch(
        syncAuthenticatedUserProfile({
          userId,
          userName: profile.firstName ?? selectUserName(getState()),
          isNameUnsaved: !profile.firstName || undefined,
          userLastName: profile.lastName,
          userEmail: profile.email,
          userPhoneNumber: profile.phoneNumber,
          accountProfileLoaded: true,
        }),
      )
      return true
    } catch (error) {
      logAccountFailure('fetch', error)
      const state = getState()
      if (!isAccountSignedIn(userId, state)) return false
      if (state.user.userId !== userId) dispatch(syncAuthenticatedUserProfile({ userId, userName: selectUserName(state) }))
      retries.schedule(retryKey, () => isAccountSignedIn(userId, getState()) && dispatch(authFetchAccountProfileAsync()))
      return false
    }
  },
)
