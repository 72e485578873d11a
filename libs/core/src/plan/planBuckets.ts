import type { PlanItem } from './planItems'

/** The plan of one guest in one venue. */
export type PlanBucket = {
  items: PlanItem[]
  /** in ms since 1970 */
  lastSynced: number | null
  /** stays true after a restart */
  hasFetchedFromServer: boolean
  /**
   * ids of items that were added, completed or removed on this phone since the platform last had the same plan; if missing, all items count
   * as edited, see `planEdits.ts`
   */
  edited?: string[]
  /** whether the guest has changed the order since then */
  isReordered?: boolean
}

export type PlanState = {
  /** the guest and venue of the current plan, see `buildPlanScopeKey` */
  activeScopeKey: string
  byScope: Record<string, PlanBucket>
  /** the plan from the oldest storage format, until a scope without a plan becomes active and takes it over */
  legacyBucket: PlanBucket | null
  /** id of the current guest, if they have no account: their plans move to the next session, see `planSteps.ts` */
  anonymousUserId?: string
  isLoading: boolean
  isSyncing: boolean
  error: string | null
}

/** The scope of a plan that the guest starts before a venue is selected. */
export const PENDING_PLAN_SCOPE_KEY = '__pending__'

export const createPlanBucket = (): PlanBucket => ({ items: [], lastSynced: null, hasFetchedFromServer: false })

export function buildPlanScopeKey(userId?: string | null, venueId?: string): string | undefined {
  if (!venueId) return undefined
  return userId ? `user:${userId}:${venueId}` : `local:${venueId}`
}

/** Splits a scope key into its parts. Undefined for a plan without a user id. */
export function partsOfScope(scopeKey: string): { userId: string; venueId: string } | undefined {
  const [, userId, venueId] = /^user:(.+):([^:]+)$/.exec(scopeKey) ?? []
  return userId && venueId ? { userId, venueId } : undefined
}

export const initialPlanState: PlanState = {
  activeScopeKey: PENDING_PLAN_SCOPE_KEY,
  byScope: { [PENDING_PLAN_SCOPE_KEY]: createPlanBucket() },
  legacyBucket: null,
  isLoading: false,
  isSyncing: false,
  error: null,
}

const emptyBucket = createPlanBucket()

export const getPlanBucket = ({ byScope, activeScopeKey }: PlanState, scopeKey = activeScopeKey): PlanBucket =>
  byScope[scopeKey] ?? emptyBucket

/** The bucket for writing, created if missing. */
export function ensurePlanBucket(state: PlanState, scopeKey: string): PlanBucket {
  state.byScope[scopeKey] ??= createPlanBucket()
  return state.byScope[scopeKey]
}
