import { clearTimeout, setTimeout } from 'node:timers'
import { setTimeout as pause } from 'node:timers/promises'

/** After this, a reply no longer counts as pending: a test may have told the local platform not to reply. */
const waitTimeoutMs = 2000
const look = 5

/** Requests without a reply, and those of them whose reply a test delays. */
const open = new Set<Promise<unknown>>()
const heldBack = new Set<Promise<unknown>>()

async function during<Reply>(waiting: Set<Promise<unknown>>, reply: Promise<Reply>) {
  waiting.add(reply)
  const end = setTimeout(() => waiting.delete(reply), waitTimeoutMs).unref()
  try {
    return await reply
  } finally {
    clearTimeout(end)
    waiting.delete(reply)
  }
}

const send = globalThis.fetch
globalThis.fetch = (...request) => replies.onTheWay(send(...request))

/** Tracks pending replies. They come from real servers, which may be slow on a busy machine. */
export const replies = {
  /** Waits until all replies have arrived, except those that a test delays. */
  async arrive() {
    for (let time = 0; time < waitTimeoutMs && open.size > heldBack.size; time += look) await pause(look)
  },

  onTheWay: <Reply>(reply: Promise<Reply>) => during(open, reply),
  holdBack: <Reply>(reply: Promise<Reply>) => during(heldBack, reply),
}
