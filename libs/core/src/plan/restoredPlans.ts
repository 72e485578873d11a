import { isRecord } from '@core/state/store/isRecord'
import { initialPlanState, type PlanBucket, type PlanState } from './planBuckets'
import { planItemsIn } from './planItems'

/** A stored plan may hold anything. */
export const restoredBucket = (bucket: PlanBucket): PlanBucket => ({
  ...bucket,
  items: planItemsIn(bucket.items),
  lastSynced: typeof bucket.lastSynced === 'number' ? bucket.lastSynced : null,
  hasFetchedFromServer: Boolean(bucket.hasFetchedFromServer),
})

/** Takes a stored state of either layout; the first held one plan for the whole install. */
export async function migratePersistedPlanState(restored: unknown): Promise<Partial<PlanState> | undefined> {
  if (!restored) return undefined
  const { byScope, items, lastSynced, hasFetchedFromServer, ...more } = restored as Partial<PlanState & PlanBucket>
  if (isRecord(byScope)) {
    const plans = Object.entries(byScope).filter(([, bucket]) => isRecord(bucket))
    return { ...more, byScope: Object.fromEntries(plans.map(([scopeKey, bucket]) => [scopeKey, restoredBucket(bucket)])) }
  }
  if (!Array.isArray(items)) return initialPlanState
  const legacyBucket = {
    items,
    lastSynced: typeof lastSynced === 'number' ? lastSynced : null,
    hasFetchedFromServer: Boolean(hasFetchedFromServer),
  }
  return { ...initialPlanState, legacyBucket }
}
