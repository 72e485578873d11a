import type { PlanItem } from './planItems'

/** The plan of one guest in one venue. */
export type PlanBucket = {
  items: PlanItem[]
  /** in ms since 1970 */
  lastSynced: number | null
  hasFetchedFromServer: boolean
  /** ids of the entries that the guest has added, ticked or taken out here since the platform last had the same; see `planEdits.ts` */
  edited?: string[]
  /** he has put them into another order since */
  isReordered?: boolean
}

export type PlanState = {
  /** whose plan it is, and where */
  activeScopeKey: string
  byScope: Record<string, PlanBucket>
  /** a plan in the first stored layout, waiting for the first scope without a plan of its own */
  legacyBucket: PlanBucket | null
  /** the last guest without an account: his plans go over to the next session, see `planSteps.ts` */
  anonymousUserId?: string
  isLoading: boolean
  isSyncing: boolean
  error: string | null
}

/** Of a plan that is made before anybody knows whose it is. */
export const PENDING_PLAN_SCOPE_KEY = '__pending__'

export const createPlanBucket = (): PlanBucket => ({ items: [], lastSynced: null, hasFetchedFromServer: false })

export function buildPlanScopeKey(userId?: string | null, venueId?: string): string | undefined {
  if (!venueId) return undefined
  return userId ? `user:${userId}:${venueId}` : `local:${venueId}`
}

/** The two parts of a scope that belongs to a guest. */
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

const none = createPlanBucket()

export const getPlanBucket = ({ byScope, activeScopeKey }: PlanState, scopeKey = activeScopeKey): PlanBucket => byScope[scopeKey] ?? none

/** To write to. */
export function ensurePlanBucket(state: PlanState, scopeKey: string): PlanBucket {
  state.byScope[scopeKey] ??= createPlanBucket()
  return state.byScope[scopeKey]
}
