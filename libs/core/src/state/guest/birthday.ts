import { isReadyToLoadContent } from '@core/state/content/readiness'
import { describeFailure } from '@core/state/store/describeFailure'
import { startAppListening } from '@core/state/store/listeners'
import { retries } from '@core/state/store/retries'
import { sliceModule } from '@core/state/store/sliceModule'
import { createAppAsyncThunk, type StoreApi } from '@core/state/store/store'
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import { birthdayIn, clearUserTags } from './userPreferences'
import { fetchUserTagsAsync, postUserTagsAsync } from './userTags'

/** `unsent` is what the guest gave, until the platform tells of a birthday of his: month and day, such as "04-23". */
type BirthdayState = { unsent?: string }

const slice = createSlice({
  name: 'birthday',
  initialState: {} as BirthdayState,
  reducers: {
    birthdayGiven: (state, { payload }: PayloadAction<string>) => {
      state.unsent = payload
    },
    /** One that still waits must not be written over it later. */
    birthdayChanged: (state, { payload }: PayloadAction<string>) => {
      if (state.unsent) state.unsent = payload
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(fetchUserTagsAsync.fulfilled, (state, { payload }) => {
        if (birthdayIn(payload)) delete state.unsent
      })
      // who had the account is gone
      .addCase(clearUserTags, (state) => {
        delete state.unsent
      }),
})

export const { birthdayGiven } = slice.actions
const { birthdayChanged } = slice.actions

/** Saves it for the customer as a whole, not for one venue. False: the service does not keep it for this guest. */
export async function saveBirthday({ dispatch }: Pick<StoreApi, 'dispatch'>, birthday: string): Promise<boolean> {
  dispatch(birthdayChanged(birthday))
  const isKept = await dispatch(postUserTagsAsync([{ tagKey: 'birthday', tagValue: birthday }])).unwrap()
  if (!isKept) return false
  // until it is read back nothing else here knows it, and an account that he signs in to would not get it
  dispatch(birthdayGiven(birthday))
  dispatch(fetchUserTagsAsync())
  return true
}

const retry = 'birthday'

/** Sends what the guest gave without an account, unless the platform knows his birthday. Repeated until it has worked. */
export const sendBirthdayAsync = createAppAsyncThunk<void, void>('birthday/send', async (_, { dispatch, getState }) => {
  const unsent = () => getState().birthday.unsent
  if (!unsent()) return retries.cancel(retry)
  try {
    await dispatch(fetchUserTagsAsync()).unwrap()
    const birthday = unsent()
    if (birthday) await saveBirthday({ dispatch }, birthday)
    retries.cancel(retry)
  } catch (error) {
    console.warn('[birthday] not sent yet:', describeFailure(error))
    retries.schedule(retry, () => dispatch(sendBirthdayAsync()))
  }
})

export default sliceModule('birthday', slice.reducer, {}, () => {
  startAppListening({
    // after a start of the app, and for the account that he signs in to
    predicate: (_, after, before) =>
      after.birthday.unsent !== undefined &&
      isReadyToLoadContent(after) &&
      (!isReadyToLoadContent(before) || after.auth.userId !== before.auth.userId),
    effect: (_, { dispatch }) => void dispatch(sendBirthdayAsync()),
  })
})
