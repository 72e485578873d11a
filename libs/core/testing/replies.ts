import { clearTimeout, setTimeout } from 'node:timers'
import { setTimeout as pause } from 'node:timers/promises'

/** After this, a reply no longer counts as pending: a test may have told the local platform not to reply. */
const waitTimeoutMs = 2000
const pollIntervalMs = 5

/** All replies that the app waits for. */
const pending = new Set<Promise<unknown>>()
/** One entry for each of them that a test's `localServer` has not returned yet: the test may delay it on purpose. */
const delayed = new Set<Promise<unknown>>()

async function track<Reply>(group: Set<Promise<unknown>>, reply: Promise<Reply>) {
  group.add(reply)
  const timer = setTimeout(() => group.delete(reply), waitTimeoutMs).unref()
  try {
    return await reply
  } finally {
    clearTimeout(timer)
    group.delete(reply)
  }
}

const originalFetch = globalThis.fetch
globalThis.fetch = (...request) => replies.trackPending(originalFetch(...request))

/** Tracks pending replies. They come from real servers, which may be slow on a busy machine. */
export const replies = {
  /** Waits until all replies have arrived, except those that `localServer` has not returned yet. */
  async waitForPending() {
    for (let time = 0; time < waitTimeoutMs && pending.size > delayed.size; time += pollIntervalMs) await pause(pollIntervalMs)
  },

  trackPending: <Reply>(reply: Promise<Reply>) => track(pending, reply),
  trackDelayed: <Reply>(reply: Promise<Reply>) => track(delayed, reply),
}
