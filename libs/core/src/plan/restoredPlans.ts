import { listOf, text } from '@core/state/store/decoders'
import { isRecord } from '@core/state/store/isRecord'
import { initialPlanState, type PlanBucket, type PlanState } from './planBuckets'
import { planItemsIn } from './planItems'

/** Members that older versions stored for a plan that was saved on the platform. */
type Earlier = { savedAt?: number; isChanged?: boolean }

/** Validates a plan that was stored by any version. */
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

/** Accepts both storage formats. The first had one plan for the whole install. */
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
