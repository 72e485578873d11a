import { createAppAsyncThunk } from '@core/state/store/store'
import { migrateAnonymousPreferencesAsync } from './preferenceMigration'
import { birthdayIn, fetchUserPreferencesAsync, selectBirthdayTag } from './userPreferences'
import { fetchUserTagsAsync, postUserTagsAsync } from './userTags'

/** Brings the answers of the guest and those of their account together, once they have signed in. */
export const hydratePostLoginPreferencesAsync = createAppAsyncThunk<void, void>(
  'userPreferences/hydratePostLogin',
  async (_, { dispatch, getState }) => {
    const birthday = selectBirthdayTag(getState())

    const migration = await dispatch(migrateAnonymousPreferencesAsync())
    if (migrateAnonymousPreferencesAsync.rejected.match(migration))
      console.warn('[post-login/preferences-migration] failed', { message: migration.error.message })

    const [preferences, tags] = await Promise.all([dispatch(fetchUserPreferencesAsync()), dispatch(fetchUserTagsAsync())])
    if (birthday && fetchUserTagsAsync.fulfilled.match(tags) && !birthdayIn(tags.payload)) {
      await dispatch(postUserTagsAsync([birthday])).unwrap()
      void dispatch(fetchUserTagsAsync())
    }

    const failed = [
      fetchUserPreferencesAsync.rejected.match(preferences) && 'preferences',
      fetchUserTagsAsync.rejected.match(tags) && 'tags',
    ].filter(Boolean)
    if (failed.length) throw new Error(`Failed to hydrate ${failed.join(' and ')}`)
  },
)
