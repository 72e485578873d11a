import { listOf, text } from '@core/state/store/decoders'
import { isRecord } from '@core/state/store/isRecord'
import { initialPlanState, type PlanBucket, type PlanState } from './planBuckets'
import { planItemsIn } from './planItems'

/** What an older version has stored of a plan that it had brought to the platform. */
type Earlier = { savedAt?: number; isChanged?: boolean }

/** A stored plan may be of any version, and hold anything. */
export function restoredBucket({ savedAt, isChanged, ...bucket }: PlanBucket & Earlier): PlanBucket {
  const wasSaved = isChanged === false && savedAt !== undefined
  return {
    ...bucket,
    items: planItemsIn(bucket.items),
    lastSynced: typeof bucket.lastSynced === 'number' ? bucket.lastSynced : null,
    hasFetchedFromServer: Boolean(bucket.hasFetchedFromServer),
    edited: listOf(text)(bucket.edited) ?? (wasSaved ? [] : undefined),
  }
}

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
