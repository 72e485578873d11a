/*
 * Lets guests list, create and replace their own visit plans. The plans are kept in a map in
 * memory, so changes last until the process ends.
 */
import { type Context, Hono } from 'hono'
import { preparedPlans } from './data/plans'
import { requireSession } from './guest'

type Entity = { entityId: string; payload: unknown }

/** Visit plans by entity id, which begins with the guest's id. */
const entitiesById = new Map<string, Entity>(preparedPlans().map((entity) => [entity.entityId, entity]))

const foreignPlan = { message: 'This plan belongs to another guest' }

/**
 * Checks the owner first, so a guest gets 403 for a foreign id whether or not that plan exists.
 * PUT requires an existing plan, while POST also replaces one. The body is parsed before the map
 * changes, so invalid JSON leaves the stored plan as it was.
 */
async function savePlan(c: Context<{ Variables: { guestId: string } }>, isNew: boolean) {
  const entityId = c.req.param('entityId') ?? ''
  if (!entityId.startsWith(c.var.guestId)) return c.json(foreignPlan, 403)
  if (!isNew && !entitiesById.has(entityId)) return c.json({ message: 'There is no plan yet' }, 404)
  entitiesById.set(entityId, { entityId, payload: await c.req.json() })
  return c.body(null, 204)
}

export const plans = new Hono()
  .get('/v1/userdata/visit_plan/prefix/:userId', requireSession, (c) => {
    if (c.req.param('userId') !== c.var.guestId) return c.json(foreignPlan, 403)
    return c.json([...entitiesById.values()].filter(({ entityId }) => entityId.startsWith(c.var.guestId)))
  })
  .put('/v1/userdata/visit_plan/:entityId', requireSession, (c) => savePlan(c, false))
  .post('/v1/userdata/visit_plan/:entityId', requireSession, (c) => savePlan(c, true))
