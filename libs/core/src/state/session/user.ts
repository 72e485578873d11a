import type { RootState } from '@core/frame/start/createAppStore'
import { sliceModule } from '@core/state/store/sliceModule'
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

/** The guest as the app shows them: what they entered in onboarding or, once signed in, their account's profile. */
export type UserState = {
  /** the account that this profile belongs to, even after signing out; for the current guest, use `selectAuthUserId` */
  userId?: string
  /** for accounts, the first name */
  userName?: string
  /** the account has no name yet: `userName` is what the guest entered in the app */
  isNameUnsaved?: boolean
  /** URL of the image */
  userAvatar?: string
  userLastName?: string
  userEmail?: string
  userPhoneNumber?: string
  /** whether the latest attempt to load the profile of `userId` has succeeded; false while it reloads */
  accountProfileLoaded: boolean
}

export const initialState: UserState = { accountProfileLoaded: false }

type AccountProfile = Partial<Omit<UserState, 'userAvatar'>>

const slice = createSlice({
  name: 'user',
  initialState,
  reducers: {
    setUserId: (state, { payload }: PayloadAction<string>) => {
      state.userId = payload || state.userId
    },
    setUserName: (state, { payload }: PayloadAction<string>) => {
      state.userName = payload || state.userName
    },
    setUserAvatar: (state, { payload }: PayloadAction<string>) => {
      state.userAvatar = payload || state.userAvatar
    },
    clearUserId: (state) => {
      delete state.userId
    },
    clearUserName: (state) => {
      delete state.userName
    },
    clearUserAvatar: (state) => {
      delete state.userAvatar
    },
    invalidateAuthenticatedAccountProfile: (state) => {
      state.accountProfileLoaded = false
    },
    // keep the avatar: the guest chooses it in the app, and accounts have none
    syncAuthenticatedUserProfile: ({ userAvatar }, { payload }: PayloadAction<AccountProfile>) => ({
      userAvatar,
      userId: payload.userId,
      userName: payload.userName,
      isNameUnsaved: payload.isNameUnsaved,
      userLastName: payload.userLastName,
      userEmail: payload.userEmail,
      userPhoneNumber: payload.userPhoneNumber,
      accountProfileLoaded: payload.accountProfileLoaded ?? false,
    }),
  },
})

export const {
  setUserId,
  setUserName,
  setUserAvatar,
  clearUserId,
  clearUserName,
  clearUserAvatar,
  invalidateAuthenticatedAccountProfile,
  syncAuthenticatedUserProfile,
} = slice.actions

// the app's store always has this slice, but a test may pass a smaller state
const userOf = (state: RootState): UserState => state.user ?? initialState

export const selectUserId = (state: RootState) => userOf(state).userId
/** Undefined if the stored name belongs to another account: signing out does not remove it. */
export function selectUserName(state: RootState) {
  const { userId, userName } = userOf(state)
  const isOfOther = state.auth?.mode === 'credentialed' && userId && userId !== state.auth.userId
  return isOfOther ? undefined : userName
}
/** The name that is saved in the account. Only valid while `selectAccountProfileLoaded` returns true. */
export const selectAccountName = (state: RootState) => (userOf(state).isNameUnsaved ? undefined : selectUserName(state))
export const selectUserAvatar = (state: RootState) => userOf(state).userAvatar
export const selectUserLastName = (state: RootState) => userOf(state).userLastName
export const selectUserAccountEmail = (state: RootState) => userOf(state).userEmail
export const selectUserPhoneNumber = (state: RootState) => userOf(state).userPhoneNumber

/** Signing out does not remove the profile, so this checks that it belongs to the signed-in account. */
export const selectAccountProfileLoaded = (state: RootState): boolean => {
  const { accountProfileLoaded, userId } = userOf(state)
  return accountProfileLoaded && Boolean(userId) && userId === state.auth.userId
}

export default sliceModule('user', slice.reducer, {
  except: ['isNameUnsaved', 'userLastName', 'userEmail', 'userPhoneNumber', 'accountProfileLoaded'],
})
