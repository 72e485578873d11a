import { buildPlanScopeKey, type PlanState, partsOfScope } from './planBuckets'
import { isEdited } from './planEdits'
import type { PlanItem } from './planItems'

/** What the plans depend on. */
export type PlanFacts = {
  userId: string | null
  isAnonymous: boolean
  /** the guest has an account, and a session to ask with */
  canSave: boolean
  /** none while no venue is chosen */
  venueId?: string
  plan: Pick<PlanState, 'activeScopeKey' | 'anonymousUserId' | 'byScope'>
}

export type PlanMemory = {
  /** the plan that was in front, if the platform keeps it */
  scopeKey?: string
  /** by scope, the entries for which a sync was last asked for */
  sent: Record<string, PlanItem[]>
}

export type PlanStep =
  | { kind: 'activate'; scopeKey: string }
  | { kind: 'merge'; sourceScopeKey: string; targetScopeKey: string }
  | { kind: 'remember'; anonymousUserId?: string }
  /** in ms; a later edit puts it off */
  | { kind: 'sync'; scopeKey: string; after: number }

const debounceMs = 2000

/** All that happens to plans by itself. `isBack`: the guest looks at his plan again, and may have changed it on another phone since. */
export function takePlanSteps(facts: PlanFacts, memory: PlanMemory, isBack = false): { steps: PlanStep[]; memory: PlanMemory } {
  const { userId, isAnonymous, canSave, venueId, plan } = facts
  const steps: PlanStep[] = []

  const current = buildPlanScopeKey(userId, venueId)
  if (current && current !== plan.activeScopeKey) steps.push({ kind: 'activate', scopeKey: current })
  steps.push(...takeAlong(facts))
  const anonymousUserId = (isAnonymous && userId) || undefined
  if (anonymousUserId !== plan.anonymousUserId) steps.push({ kind: 'remember', anonymousUserId })
  if (!canSave) return { steps, memory: { sent: {} } }

  const sent = { ...memory.sent }
  if (current && (isBack || current !== memory.scopeKey)) {
    steps.push({ kind: 'sync', scopeKey: current, after: 0 })
    sent[current] = plan.byScope[current]?.items ?? []
  }
  for (const [scopeKey, bucket] of Object.entries(plan.byScope)) {
    if (partsOfScope(scopeKey)?.userId !== userId || !isEdited(bucket) || sent[scopeKey] === bucket.items) continue
    steps.push({ kind: 'sync', scopeKey, after: debounceMs })
    sent[scopeKey] = bucket.items
  }
  return { steps, memory: { scopeKey: current, sent } }
}

/** Plans that were made without an account go over to the guest's next session, whether it has an account or not. */
function takeAlong({ userId, plan: { byScope, anonymousUserId } }: PlanFacts): PlanStep[] {
  return Object.keys(byScope).flatMap((sourceScopeKey) => {
    const own = partsOfScope(sourceScopeKey)
    const venueId = own ? own.userId === anonymousUserId && own.venueId : sourceScopeKey.match(/^local:(.+)$/)?.[1]
    const targetScopeKey = venueId && buildPlanScopeKey(userId, venueId)
    return targetScopeKey && targetScopeKey !== sourceScopeKey ? [{ kind: 'merge', sourceScopeKey, targetScopeKey }] : []
  })
}
