import type { HttpBindings } from '@hono/node-server'
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response'
import { type Context, Hono, type Next } from 'hono'
import { html } from 'hono/html'
import { page } from './page'
import { isWebAppPage } from './webApp'

/** Handles the request, then closes the connection without a response. */
async function loseReply(c: Context<{ Bindings: HttpBindings }>, next: Next) {
  await next()
  c.env.outgoing.destroy()
  c.res = RESPONSE_ALREADY_SENT
  return c.res
}

const responses: Record<string, { label: string; reply?: (c: Context, next: Next) => Response | Promise<Response> }> = {
  401: { label: '401 Unauthorized', reply: (c) => c.json({ error: 'Unauthorized' }, 401) },
  404: { label: '404 Not found', reply: (c) => c.json({ error: 'Not found' }, 404) },
  500: { label: '500 Server error', reply: (c) => c.json({ error: 'Internal server error' }, 500) },
  nonsense: { label: 'Invalid data', reply: (c) => c.json('nonsense') },
  lost: { label: 'The request succeeds, but the response is lost', reply: loseReply },
  silence: { label: 'No response', reply: () => new Promise(() => {}) },
  normal: { label: 'Normal response' },
}

/**
 * Keys of `responses` by path. The longest path that matches a request applies, so "normal" exempts a path from the fault of a shorter one.
 * Setting a fault removes the entries of all paths under it, so set exemptions last.
 */
const activeFaults = new Map<string, string>()

const isUnder = (path: string, folder: string) => folder === '/' || path === folder || path.startsWith(`${folder}/`)

function setFault(path: string, response: string) {
  for (const otherPath of activeFaults.keys()) if (isUnder(otherPath, path)) activeFaults.delete(otherPath)
  if (path !== '/' || response !== 'normal') activeFaults.set(path, response)
}

export async function faults(c: Context, next: Next) {
  const [folder = '/'] = [...activeFaults.keys()].filter((path) => isUnder(c.req.path, path)).sort((a, b) => b.length - a.length)
  const reply = responses[activeFaults.get(folder) ?? 'normal']?.reply
  return reply && !isWebAppPage(c) ? reply(c, next) : next()
}

const describeFaults = () => [...activeFaults].map(([path, answer]) => html`<p><b>${path}</b>: ${responses[answer]?.label}</p>`)

/**
 * Tests post the same form: `answer` is a key of `responses`, and `path` the path that is affected, with everything under it. The app's
 * own files, the ticket shop, and the pages `/faults`, `/stand` and `/season` are always served.
 */
export const faultsPage = new Hono()
  .get('/faults', (c) =>
    c.html(
      page(
        'Simulate faults',
        html`${activeFaults.size ? describeFaults() : html`<p>There are no simulated faults.</p>`}
          <form method="post">
            <p><label for="path">Requests to this path and everything under it</label><input id="path" name="path" value="/" required pattern="/.*" /></p>
            <p>
              <label for="answer">Response</label>
              <select id="answer" name="answer">
                ${Object.entries(responses).map(([answer, { label }]) => html`<option value="${answer}">${label}</option>`)}
              </select>
            </p>
            <button class="main">Apply</button>
          </form>`,
      ),
    ),
  )
  .post('/faults', async (c) => {
    const { path = '/', answer } = await c.req.parseBody()
    if (typeof path !== 'string' || typeof answer !== 'string' || !responses[answer]) return c.text('Unknown response', 400)
    setFault(path.replace(/(.)\/+$/, '$1'), answer)
    return c.redirect('/faults', 303)
  })
