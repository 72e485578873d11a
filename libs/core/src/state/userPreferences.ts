import { awaitedAsync, awaitedReducer } from './awaited'
import { sliceModule } from './sliceModule'

export const fetchUserPreferencesAsync = awaitedAsync('userPreferences/fetch')
export const hydratePostLoginPreferencesAsync = awaitedAsync('userPreferences/hydratePostLogin')

export default sliceModule('userPreferences', awaitedReducer({}))
