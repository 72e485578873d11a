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
 * Writes to the account what the guest answered before they signed in; false when nothing was written for good.
 * The account claims the answers first: if the request fails, no other account will get them.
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

    // with another session the answers may have gone elsewhere
    if (selectAccount(api.getState()) !== account) return false
    const { selections } = api.getState().userPreferences.pendingAnonymousPreferenceMigration ?? pending
    // he has answered anew meanwhile
    if (selections !== pending.selections) return api.dispatch(migrateAnonymousPreferencesAsync()).unwrap()
    api.dispatch(clearAnonymousPreferenceMigration(claim))
    api.dispatch(answersSaved(answers))
    return true
  },
)
