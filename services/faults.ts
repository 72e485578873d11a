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

const answers: Record<string, { label: string; reply?: (c: Context, next: Next) => Response | Promise<Response> }> = {
  401: { label: '401 Unauthorized', reply: (c) => c.json({ error: 'Unauthorized' }, 401) },
  404: { label: '404 Not found', reply: (c) => c.json({ error: 'Not found' }, 404) },
  500: { label: '500 Server error', reply: (c) => c.json({ error: 'Internal server error' }, 500) },
  nonsense: { label: 'Invalid data', reply: (c) => c.json('nonsense') },
  lost: { label: 'The request succeeds, but the response is lost', reply: loseReply },
  silence: { label: 'No response', reply: () => new Promise(() => {}) },
  normal: { label: 'Normal response' },
}

/** Selected faults by path. The longest path that matches a request applies. */
const ordered = new Map<string, string>()

const isUnder = (path: string, folder: string) => folder === '/' || path === folder || path.startsWith(`${folder}/`)

function order(path: string, answer: string) {
  for (const earlier of ordered.keys()) if (isUnder(earlier, path)) ordered.delete(earlier)
  if (path !== '/' || answer !== 'normal') ordered.set(path, answer)
}

export async function faults(c: Context, next: Next) {
  const [folder = '/'] = [...ordered.keys()].filter((path) => isUnder(c.req.path, path)).sort((a, b) => b.length - a.length)
  const reply = answers[ordered.get(folder) ?? 'normal']?.reply
  return reply && !isWebAppPage(c) ? reply(c, next) : next()
}

const current = () => [...ordered].map(([path, answer]) => html`<p><b>${path}</b>: ${answers[answer]?.label}</p>`)

/** Tests post the same form: `answer` is a key of the table above, `path` a prefix ("/" for all requests). */
export const faultsPage = new Hono()
  .get('/faults', (c) =>
    c.html(
      page(
        'Simulate faults',
        html`${ordered.size ? current() : html`<p>There are no simulated faults.</p>`}
          <form method="post">
            <p><label for="path">Path prefix of the requests</label><input id="path" name="path" value="/" required pattern="/.*" /></p>
            <p>
              <label for="answer">Response</label>
              <select id="answer" name="answer">
                ${Object.entries(answers).map(([answer, { label }]) => html`<option value="${answer}">${label}</option>`)}
              </select>
            </p>
            <button class="main">Apply</button>
          </form>`,
      ),
    ),
  )
  .post('/faults', async (c) => {
    const { path = '/', answer } = await c.req.parseBody()
    if (typeof path !== 'string' || typeof answer !== 'string' || !answers[answer]) return c.text('Unknown response', 400)
    order(path.replace(/(.)\/+$/, '$1'), answer)
    return c.redirect('/faults', 303)
  })
