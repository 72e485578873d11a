import type { RootState } from '@core/frame/start/createAppStore'
import { createAppAsyncThunk } from '@core/state/store/store'
import {
  type AnonymousSelection,
  answersSaved,
  claimAnonymousPreferenceMigration,
  clearAnonymousPreferenceMigration,
} from './userPreferences'
import { setUserTags, type TagValue } from './userTags'

export const buildAnonymousPreferenceReplacementTags = (selections: AnonymousSelection[]): TagValue[] =>
  selections.flatMap(({ tagKey, tagValues, venueId }) =>
    (tagValues.length ? tagValues : [null]).map((tagValue) => ({ tagKey, tagValue, venueId })),
  )

const selectAccount = ({ auth }: RootState) => (auth.mode === 'credentialed' ? auth.userId : null)

/**
 * Saves the answers from before the sign-in in the guest's account. Returns false if there are none for it, or if the guest has changed
 * accounts. First assigns the answers to the account, so that no other account gets them if the request fails.
 */
export const migrateAnonymousPreferencesAsync = createAppAsyncThunk<boolean, void>(
  'userPreferences/migrateAnonymousPreferences',
  async (_, api): Promise<boolean> => {
    const state = api.getState()
    const account = selectAccount(state)
    const pending = state.userPreferences.pendingAnonymousPreferenceMigration
    if (!account || !pending?.selections.length) return false
    if (pending.targetUserId && pending.targetUserId !== account) return false

    const claim = { anonymousUserId: pending.anonymousUserId, targetUserId: account }
    api.dispatch(claimAnonymousPreferenceMigration(claim))
    const answers = buildAnonymousPreferenceReplacementTags(pending.selections)
    await setUserTags(api, answers)

    // if the session has changed, the answers may not have reached this account: keep them
    if (selectAccount(api.getState()) !== account) return false
    const { selections } = api.getState().userPreferences.pendingAnonymousPreferenceMigration ?? pending
    // the guest has changed their answers during the request: send them again
    if (selections !== pending.selections) return api.dispatch(migrateAnonymousPreferencesAsync()).unwrap()
    api.dispatch(clearAnonymousPreferenceMigration(claim))
    api.dispatch(answersSaved(answers))
    return true
  },
)
