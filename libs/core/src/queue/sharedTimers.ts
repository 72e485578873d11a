import type { Expiry } from './tandriResources'

type Refresh = () => Promise<unknown>

/** A resource that is on a screen, or on several. */
type Watch = {
  refreshes: Set<Refresh>
  timer?: ReturnType<typeof setTimeout>
  /** in ms since 1970; what is on its way is due, too */
  dueAt: number
  /** what the timer was set for */
  expiry?: string
}

const watches = new Map<string, Watch>()

const leastMs = 15_000
/** a timer for more ends at once */
const mostMs = 2 ** 31 - 1

/** Keeps a resource fresh until the end that it returns. All who watch the same share one timer and its request. */
export function watch(name: string, refresh: Refresh): () => void {
  const shared = watches.get(name) ?? { refreshes: new Set(), dueAt: 0 }
  watches.set(name, shared)
  shared.refreshes.add(refresh)
  return () => {
    shared.refreshes.delete(refresh)
    if (shared.refreshes.size) return
    clearTimeout(shared.timer)
    watches.delete(name)
  }
}

/** Tells when what has come, or what was stored, goes stale. */
export function follow(name: string, expiry: Expiry, answeredAt?: number) {
  const shared = watches.get(name)
  const key = JSON.stringify([expiry.expires_at, expiry.expires_in_secs, expiry.time])
  if (!shared || shared.expiry === key) return
  shared.expiry = key
  refreshIn(shared, waitBeforeRefresh(expiry, Date.now(), answeredAt))
}

export async function refreshNow(name: string) {
  const shared = watches.get(name)
  if (shared) await run(shared)
}

/** For the return of the phone, its network or its session: whatever has failed meanwhile is asked for again. */
export function refreshOverdue() {
  const now = Date.now()
  for (const shared of watches.values()) if (shared.dueAt <= now) run(shared)
}

async function run(shared: Watch) {
  const [refresh] = shared.refreshes
  clearTimeout(shared.timer)
  shared.dueAt = Date.now()
  try {
    await refresh?.()
  } catch {
    if (!shared.refreshes.size) return
    refreshIn(shared, leastMs)
    shared.dueAt = 0
  }
}

function refreshIn(shared: Watch, ms: number) {
  clearTimeout(shared.timer)
  shared.dueAt = Date.now() + ms
  shared.timer = setTimeout(() => run(shared), Math.min(ms, mostMs))
}

/**
 * In ms. A lifetime counts from the answer, and for what was stored from now on. What seems stale although it has just come shows
 * that the phone's clock is wrong: at once would be without end. A few seconds are only the way that it took.
 */
function waitBeforeRefresh({ expires_in_secs, expires_at, time }: Expiry, now: number, answeredAt?: number) {
  const sinceAnswer = answeredAt === undefined || answeredAt > now ? undefined : now - answeredAt
  const untilAgain = sinceAnswer === undefined ? 0 : Math.max(0, leastMs - sinceAnswer)
  const lifetime = expires_in_secs ? expires_in_secs * 1000 : expires_at ? Date.parse(expires_at) - now : 0
  const age = time ? now - Date.parse(time) : 0
  if (!(lifetime > 0) || (age > lifetime && age > untilAgain)) return untilAgain
  return expires_in_secs ? Math.max(0, lifetime - (sinceAnswer ?? 0)) : lifetime
}
