/*
 * Serves the mountain conditions and lets staff replace the snow report in them, both behind a
 * session check. The venue counts only for the permission to write: all venues share one report.
 */
import { Hono } from 'hono'
import { baseUrls } from './baseUrls'
import { conditions as conditionsOf, snowReport } from './data/conditions'
import { requireSession } from './guest'
import { hasTag } from './tags'

export const conditions = new Hono()
  .get('/v1/conditions/mountain/:venueId/weather', requireSession, (c) => c.json(conditionsOf(baseUrls(c))))
  .put('/v1/conditions/:venueId/snow-report', requireSession, async (c) => {
    const canWrite = hasTag(c.var.guestId, { tagKey: 'SnowreportAdministrator', tagValue: 'true', venueId: c.req.param('venueId') })
    if (!canWrite) return c.json({ message: "Only the venue's staff can change the snow report" }, 403)
    const { report } = await c.req.json<{ report: string }>()
    // Changes the shared object in place, because the conditions reply refers to that same object.
    Object.assign(snowReport, { report, lastUpdate: new Date().toISOString() })
    return c.body(null, 204)
  })
