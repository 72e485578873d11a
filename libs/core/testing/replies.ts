import { setTimeout as pause } from 'node:timers/promises'

// two seconds: the local platform may have been told not to answer
const looks = 400

/** Requests that have no reply yet, and how many of them a test keeps waiting. */
let open = 0
let heldBack = 0

const send = globalThis.fetch
globalThis.fetch = (...request) => replies.onTheWay(() => send(...request))

/** Replies really travel, and on a busy machine they take their time. */
export const replies = {
  /** Until all have arrived but those that a test holds back. */
  async arrive() {
    for (let look = 0; look < looks && open > heldBack; look++) await pause(5)
  },

  /** Counts as one that will arrive, for as long as it takes. */
  async onTheWay<Reply>(travel: () => Promise<Reply>) {
    open++
    try {
      return await travel()
    } finally {
      open--
    }
  },

  async holdBack<Reply>(reply: Reply | Promise<Reply>) {
    heldBack++
    try {
      return await reply
    } finally {
      heldBack--
    }
  },
}
