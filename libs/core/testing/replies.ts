import { clearTimeout, setTimeout } from 'node:timers'
import { setTimeout as pause } from 'node:timers/promises'

/** In ms. What takes longer is not on its way any more: the local platform may have been told not to answer. */
const waitTimeoutMs = 2000
/** In ms. */
const look = 5

/** Requests that have no reply yet, and those of them that a test keeps waiting. */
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

/** Replies really travel, and on a busy machine they take their time. */
export const replies = {
  /** Until all have arrived but those that a test holds back. */
  async arrive() {
    for (let time = 0; time < waitTimeoutMs && open.size > heldBack.size; time += look) await pause(look)
  },

  onTheWay: <Reply>(reply: Promise<Reply>) => during(open, reply),
  holdBack: <Reply>(reply: Promise<Reply>) => during(heldBack, reply),
}
