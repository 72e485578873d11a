/** Limits concurrent downloads, because quick scrolling would start dozens. */
const most = 6

type Turn = () => void

const running = new Set<Turn>()
const waiting = new Set<Turn>()

/** Calls `begin` when a slot is free, in the order of the calls. The returned function releases the slot, or cancels the wait for it. */
export function takeLoadSlot(begin: () => void): () => void {
  const turn = () => {
    running.add(turn)
    begin()
  }
  const giveBack = () => {
    waiting.delete(turn)
    if (!running.delete(turn)) return
    // pass the slot on synchronously, so that no new caller can take it
    const [next] = waiting
    if (!next) return
    waiting.delete(next)
    next()
  }
  if (running.size < most) turn()
  else waiting.add(turn)
  return giveBack
}

export function forgetLoadSlots() {
  running.clear()
  waiting.clear()
}
