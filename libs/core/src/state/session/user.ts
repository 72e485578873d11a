import type { RootState } from '@core/frame/start/createAppStore'
import { sliceModule } from '@core/state/store/sliceModule'
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

/** The guest as the app shows them: what they entered in onboarding or, once signed in, their account's profile. */
export type UserState = {
  userId?: string
  userName?: string
  /** the account has no name yet: the one here is what the guest gave in the welcome */
  isNameUnsaved?: boolean
  /** address of the picture */
  userAvatar?: string
  userLastName?: string
  userEmail?: string
  userPhoneNumber?: string
  /** the profile here was fetched, or saved, for `userId` */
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
    // the avatar is the guest's own choice: no account has one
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

// a store made of a few slices may do without this one
const userOf = (state: RootState): UserState => state.user ?? initialState

export const selectUserId = (state: RootState) => userOf(state).userId
/** Signing out leaves the name of an account here, and the next one is not called by it. */
export function selectUserName(state: RootState) {
  const { userId, userName } = userOf(state)
  const isOfOther = state.auth?.mode === 'credentialed' && userId && userId !== state.auth.userId
  return isOfOther ? undefined : userName
}
/** What the account itself is called. */
export const selectAccountName = (state: RootState) => (userOf(state).isNameUnsaved ? undefined : selectUserName(state))
export const selectUserAvatar = (state: RootState) => userOf(state).userAvatar
export const selectUserLastName = (state: RootState) => userOf(state).userLastName
export const selectUserAccountEmail = (state: RootState) => userOf(state).userEmail
export const selectUserPhoneNumber = (state: RootState) => userOf(state).userPhoneNumber

/** Signing out leaves the profile where it is: it counts only while its account is the one signed in. */
export const selectAccountProfileLoaded = (state: RootState): boolean => {
  const { accountProfileLoaded, userId } = userOf(state)
  return accountProfileLoaded && Boolean(userId) && userId === state.auth.userId
}

export default sliceModule('user', slice.reducer, {
  allBut: ['isNameUnsaved', 'userLastName', 'userEmail', 'userPhoneNumber', 'accountProfileLoaded'],
})
