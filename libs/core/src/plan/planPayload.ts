import { type Fields, isRecord } from '@core/state/store/isRecord'
import type { PlanBucket } from './planBuckets'
import { type PlanItem, planItemsIn } from './planItems'

/** A plan as it is saved on the platform. */
export type PlanPayload = { version: 1; items: PlanItem[]; updatedAt: number }

export const PLAN_ENTITY_TYPE = 'visit_plan'

const idSuffix = '-visit-plan'

export const getPlanEntityId = ({ userId, venueId }: { userId: string; venueId: string }) => `${userId}-${venueId}${idSuffix}`

export const buildPlanPayload = ({ items }: PlanBucket): PlanPayload => ({ version: 1, items, updatedAt: Date.now() })

function parsePlanPayload(value: unknown): PlanPayload | undefined {
  let plan = value
  if (typeof value === 'string') {
    try {
      plan = JSON.parse(value)
    } catch {
      console.warn('[Plan] Failed to parse plan payload')
      return undefined
    }
  }
  if (!isRecord(plan) || plan.version !== 1 || !Array.isArray(plan.items)) return undefined
  return { version: 1, items: planItemsIn(plan.items), updatedAt: typeof plan.updatedAt === 'number' ? plan.updatedAt : Date.now() }
}

// names that different services use for the members of a response
const listsIn = ['entities', 'items', 'data', 'results']
const payloadsIn = ['payload', 'value', 'data', 'entityValue', 'content', 'body']
const idsIn = ['entityId', 'entityID', 'id']

const firstOf = (record: Fields, names: string[]) =>
  names.map((name) => record[name]).find((value) => value !== undefined && value !== null)

function idOf(candidate: unknown) {
  if (!isRecord(candidate)) return undefined
  return firstOf(candidate, idsIn) ?? (isRecord(candidate.entity) ? firstOf(candidate.entity, idsIn) : undefined)
}

function payloadOf(candidate: unknown): PlanPayload | undefined {
  if (!isRecord(candidate)) return parsePlanPayload(candidate)
  const entity = isRecord(candidate.entity) ? candidate.entity : {}
  const values = [...payloadsIn.map((name) => candidate[name]), entity.payload, entity.value, entity.data, candidate]
  for (const value of values) {
    const payload = parsePlanPayload(value)
    if (payload) return payload
  }
}

/**
 * Finds the plan with this id among everything that the platform has saved for a guest. Some services use ids of their own: then it returns
 * the first plan whose id is not that of a plan for one of the `venueIds`.
 */
export function parsePlanPayloadFromPrefixResponse(reply: unknown, entityId: string, venueIds: string[] = []) {
  const listed = isRecord(reply) ? listsIn.map((name) => reply[name]).find(Array.isArray) : reply
  const candidates: unknown[] = Array.isArray(listed) ? listed : []
  const found = { candidateCount: candidates.length, usedFallbackMatch: false }
  if (!candidates.length) return { ...found, payload: parsePlanPayload(reply), matchedEntityId: undefined }

  const exact = candidates.find((candidate) => idOf(candidate) === entityId)
  if (exact) return { ...found, payload: payloadOf(exact), matchedEntityId: entityId }

  for (const candidate of candidates) {
    const id = String(idOf(candidate) ?? '')
    if (venueIds.some((venueId) => id.endsWith(`-${venueId}${idSuffix}`))) continue
    const payload = payloadOf(candidate)
    if (payload) return { ...found, payload, matchedEntityId: id, usedFallbackMatch: true }
  }
  return { ...found, payload: undefined, matchedEntityId: undefined }
}
