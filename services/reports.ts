import { gunzipSync } from 'node:zlib'
import { Hono } from 'hono'
import { requireSession } from './guest'

let lastCaseNumber = 1042

/** Accepts reports from the app. Only debug bundles get a response body: the number of a support case. */
export const reports = new Hono()
  .post('/rest/user/device', requireSession, (c) => c.body(null, 204))
  .post('/reports/*', requireSession, (c) => c.body(null, 204))
  .post('/uploads', requireSession, async (c) => {
    const { file } = await c.req.parseBody()
    if (!(file instanceof File)) return c.text('The form has no file', 400)
    try {
      JSON.parse(String(gunzipSync(await file.arrayBuffer())))
    } catch {
      return c.text('The file is not a debug bundle', 400)
    }
    lastCaseNumber += 1
    return c.json({ caseId: `CASE-${lastCaseNumber}` })
  })
