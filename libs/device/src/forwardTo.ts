import type { LocalRoute } from './localServer'

/** Forwards requests to the same path at `origin`. Calls `token` for each, because the session may change. */
export const forwardTo =
  (origin: string, token: () => string | undefined): LocalRoute =>
  async ({ method, path, search }) => {
    const bearer = token()
    try {
      const reply = await fetch(`${origin}${path}${search}`, { method, headers: bearer ? { Authorization: `Bearer ${bearer}` } : {} })
      const type = reply.headers.get('Content-Type')
      const headers: Record<string, string> = type ? { 'Content-Type': type } : {}
      return { status: reply.status, headers, body: new Uint8Array(await reply.arrayBuffer()) }
    } catch {
      return { status: 502, headers: { 'Content-Type': 'application/json' }, body: '{"error":"unreachable"}' }
    }
  }
