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
  plan: Pick<PlanState, 'activeScopeKey' | 'byScope'>
}

export type PlanMemory = Pick<PlanFacts, 'userId' | 'isAnonymous'> & {
  /** the plan that was in front, if the platform keeps it */
  scopeKey?: string
  /** the entries that were last sent on their way, by scope */
  sent: Record<string, PlanItem[]>
}

export type PlanStep =
  | { kind: 'activate'; scopeKey: string }
  | { kind: 'merge'; sourceScopeKey: string; targetScopeKey: string }
  /** in ms; a later edit puts it off */
  | { kind: 'sync'; scopeKey: string; after: number }

const quietTime = 2000

/** All that happens to plans by itself. `isBack`: the guest looks at his plan again, and may have changed it on another phone since. */
export function takePlanSteps(facts: PlanFacts, memory: PlanMemory, isBack = false): { steps: PlanStep[]; memory: PlanMemory } {
  const { userId, isAnonymous, canSave, venueId, plan } = facts
  const steps: PlanStep[] = []

  const current = buildPlanScopeKey(userId, venueId)
  if (current && current !== plan.activeScopeKey) steps.push({ kind: 'activate', scopeKey: current })
  if (userId && userId !== memory.userId && memory.isAnonymous) steps.push(...takeAlong(Object.keys(plan.byScope), memory.userId, userId))
  if (!canSave) return { steps, memory: { userId, isAnonymous, sent: {} } }

  const sent = { ...memory.sent }
  if (current && (isBack || current !== memory.scopeKey)) {
    steps.push({ kind: 'sync', scopeKey: current, after: 0 })
    sent[current] = plan.byScope[current]?.items ?? []
  }
  for (const [scopeKey, bucket] of Object.entries(plan.byScope)) {
    if (partsOfScope(scopeKey)?.userId !== userId || !isEdited(bucket) || sent[scopeKey] === bucket.items) continue
    steps.push({ kind: 'sync', scopeKey, after: quietTime })
    sent[scopeKey] = bucket.items
  }
  return { steps, memory: { userId, isAnonymous, scopeKey: current, sent } }
}

/** The plans that a guest has made without an account, in all venues, when he gets one or another session. */
function takeAlong(scopes: string[], from: string | null, to: string): PlanStep[] {
  return scopes.flatMap((sourceScopeKey) => {
    const { userId = null, venueId = sourceScopeKey.match(/^local:(.+)$/)?.[1] } = partsOfScope(sourceScopeKey) ?? {}
    const targetScopeKey = userId === from ? buildPlanScopeKey(to, venueId) : undefined
    return targetScopeKey ? [{ kind: 'merge', sourceScopeKey, targetScopeKey }] : []
  })
}
