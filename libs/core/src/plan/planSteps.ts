import { buildPlanScopeKey, partsOfScope } from './planBuckets'
import type { PlanItem } from './planItems'

/** What the plans depend on. */
export type PlanFacts = {
  userId: string | null
  isAnonymous: boolean
  /** the guest has an account, and a session to ask with */
  canSave: boolean
  isOnline: boolean
  /** none while no venue is chosen: then all rests */
  venueId?: string
  activeScopeKey: string
  /** those that there are plans for */
  scopes: string[]
  /** of the current scope */
  items: PlanItem[]
  isChanged: boolean
}

/** Whether the platform has told what it keeps; if it failed to, the entries that there were then. */
type Answer = 'asked' | 'answered' | PlanItem[]

export type PlanMemory = Pick<PlanFacts, 'userId' | 'isAnonymous' | 'isOnline'> & {
  answers: Record<string, Answer>
  /** the entries that were last sent on their way, by scope */
  sent: Record<string, PlanItem[]>
}

export type PlanStep =
  | { kind: 'activate'; scopeKey: string }
  | { kind: 'read'; scopeKey: string }
  | { kind: 'merge'; sourceScopeKey: string; targetScopeKey: string }
  /** in ms; takes the place of one that is still due */
  | { kind: 'write'; scopeKey: string; after: number }

const quietTime = 2000

/** The platform has answered a read, or a page with the plan has been opened. */
export type PlanEvent = 'answered' | 'opened'

/**
 * All that happens to plans by itself. Nothing is written for a guest before the platform has told what it keeps for him there: it
 * would be overwritten unseen.
 */
export function takePlanSteps(facts: PlanFacts, memory: PlanMemory, event?: PlanEvent): { steps: PlanStep[]; memory: PlanMemory } {
  const { userId, isAnonymous, canSave, isOnline, venueId, items } = facts
  // who comes back may have planned on another phone meanwhile
  const known = userId === memory.userId ? memory : { answers: {}, sent: {} }
  const answers = { ...known.answers }
  const sent = { ...known.sent }
  const steps: PlanStep[] = []

  const scopeKey = buildPlanScopeKey(userId, venueId)
  if (scopeKey && scopeKey !== facts.activeScopeKey) steps.push({ kind: 'activate', scopeKey })
  if (userId && userId !== memory.userId && memory.isAnonymous) steps.push(...takeAlong(facts.scopes, memory.userId, userId))

  if (event === 'opened' || (isOnline && !memory.isOnline)) {
    for (const [scope, answer] of Object.entries(answers)) if (Array.isArray(answer)) delete answers[scope]
    for (const scope of Object.keys(sent)) delete sent[scope]
  }
  if (scopeKey && canSave) {
    const answer = answers[scopeKey]
    if (!answer || (Array.isArray(answer) && answer !== items)) {
      answers[scopeKey] = 'asked'
      steps.push({ kind: 'read', scopeKey })
    }
    if (answer === 'answered' && facts.isChanged && sent[scopeKey] !== items) {
      // what the saved plan lacks is written as soon as that has been read
      steps.push({ kind: 'write', scopeKey, after: event === 'answered' ? 0 : quietTime })
      sent[scopeKey] = items
    }
  }
  return { steps, memory: { userId, isAnonymous, isOnline, answers, sent } }
}

/** The plans that a guest has made without an account, in all venues, when he gets one or another session. */
function takeAlong(scopes: string[], from: string | null, to: string): PlanStep[] {
  return scopes.flatMap((sourceScopeKey) => {
    const { userId = null, venueId = sourceScopeKey.match(/^local:(.+)$/)?.[1] } = partsOfScope(sourceScopeKey) ?? {}
    const targetScopeKey = userId === from ? buildPlanScopeKey(to, venueId) : undefined
    return targetScopeKey ? [{ kind: 'merge', sourceScopeKey, targetScopeKey }] : []
  })
}
