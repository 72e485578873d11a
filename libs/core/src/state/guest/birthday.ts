import { isReadyToLoadContent } from '@core/state/content/readiness'
import { describeFailure } from '@core/state/store/describeFailure'
import { startAppListening } from '@core/state/store/listeners'
import { retries } from '@core/state/store/retries'
import { sliceModule } from '@core/state/store/sliceModule'
import { createAppAsyncThunk, type StoreApi } from '@core/state/store/store'
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import { clearUserTags, findBirthday } from './userPreferences'
import { fetchUserTagsAsync, postUserTagsAsync } from './userTags'

/** `unsent` is the birthday that the guest has entered, such as "04-23". It stays, even after it was sent, until the platform returns one. */
type BirthdayState = { unsent?: string }

const slice = createSlice({
  name: 'birthday',
  initialState: {} as BirthdayState,
  reducers: {
    birthdayGiven: (state, { payload }: PayloadAction<string>) => {
      state.unsent = payload
    },
    /** Updates an unconfirmed birthday, which would otherwise overwrite the new one later. */
    birthdayChanged: (state, { payload }: PayloadAction<string>) => {
      if (state.unsent) state.unsent = payload
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(fetchUserTagsAsync.fulfilled, (state, { payload }) => {
        if (findBirthday(payload)) delete state.unsent
      })
      // the guest has left their account
      .addCase(clearUserTags, (state) => {
        delete state.unsent
      }),
})

export const { birthdayGiven } = slice.actions
const { birthdayChanged } = slice.actions

/** Saves the birthday for all venues. Returns false if the platform stores no tags for this guest. */
export async function saveBirthday({ dispatch }: Pick<StoreApi, 'dispatch'>, birthday: string): Promise<boolean> {
  dispatch(birthdayChanged(birthday))
  const isSaved = await dispatch(postUserTagsAsync([{ tagKey: 'birthday', tagValue: birthday }])).unwrap()
  if (!isSaved) return false
  // keep it until the platform returns it: if the guest signs in before that, it is sent to their account
  dispatch(birthdayGiven(birthday))
  dispatch(fetchUserTagsAsync())
  return true
}

const retryKey = 'birthday'

/** Sends an unconfirmed birthday, unless the platform already has one for the guest. Retries until it succeeds. */
export const sendBirthdayAsync = createAppAsyncThunk<void, void>('birthday/send', async (_, { dispatch, getState }) => {
  const unsent = () => getState().birthday.unsent
  if (!unsent()) return retries.cancel(retryKey)
  try {
    await dispatch(fetchUserTagsAsync()).unwrap()
    const birthday = unsent()
    if (birthday) await saveBirthday({ dispatch }, birthday)
    retries.cancel(retryKey)
  } catch (error) {
    console.warn('[birthday] Failed to send, retrying later:', describeFailure(error))
    retries.schedule(retryKey, () => dispatch(sendBirthdayAsync()))
  }
})

export default sliceModule('birthday', slice.reducer, {}, () => {
  startAppListening({
    // after a start of the app, and when the guest signs in to an account
    predicate: (_, after, before) =>
      after.birthday.unsent !== undefined &&
      isReadyToLoadContent(after) &&
      (!isReadyToLoadContent(before) || after.auth.userId !== before.auth.userId),
    effect: (_, { dispatch }) => void dispatch(sendBirthdayAsync()),
  })
})
