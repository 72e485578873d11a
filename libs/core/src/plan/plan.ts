import { awaitedReducer } from '@core/state/store/awaited'
import { sliceModule } from '@core/state/store/sliceModule'

export type PlanBucket = { items: unknown[]; lastSynced: number | null; hasFetchedFromServer: boolean }

export type PlanState = {
  activeScopeKey: string
  byScope: Record<string, PlanBucket>
  /** a plan in the first stored layout, waiting for the first scope without a plan of its own */
  legacyBucket: PlanBucket | null
  isLoading: boolean
  isSyncing: boolean
  error: string | null
}

const pendingScope = '__pending__'

const initialState: PlanState = {
  activeScopeKey: pendingScope,
  byScope: { [pendingScope]: { items: [], lastSynced: null, hasFetchedFromServer: false } },
  legacyBucket: null,
  isLoading: false,
  isSyncing: false,
  error: null,
}

/** Takes a stored plan of either layout; the first held one plan for the whole install. */
export async function migratePersistedPlanState(restored: unknown): Promise<Partial<PlanState> | undefined> {
  if (!restored) return undefined
  const { byScope, items, lastSynced, hasFetchedFromServer } = restored as Partial<PlanState & PlanBucket>
  if (byScope && typeof byScope === 'object') return restored
  if (!Array.isArray(items)) return initialState
  const legacyBucket = {
    items,
    lastSynced: typeof lastSynced === 'number' ? lastSynced : null,
    hasFetchedFromServer: Boolean(hasFetchedFromServer),
  }
  return { ...initialState, legacyBucket }
}

export default sliceModule('plan', awaitedReducer(initialState), {
  allBut: ['isLoading', 'isSyncing', 'error'],
  version: 1,
  migrate: migratePersistedPlanState,
})
