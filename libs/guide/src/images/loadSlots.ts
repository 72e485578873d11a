/** Limits concurrent downloads, because quick scrolling would start dozens. */
const maxLoads = 6

type Slot = () => void

const running = new Set<Slot>()
const waiting = new Set<Slot>()

/**
 * Calls `begin` when a slot is free, in the order of the calls; if one is free now, before this returns. The returned function releases the
 * slot, or cancels the wait for it.
 */
export function takeLoadSlot(begin: () => void): () => void {
  const slot = () => {
    running.add(slot)
    begin()
  }
  const release = () => {
    waiting.delete(slot)
    if (!running.delete(slot)) return
    // pass the slot on synchronously, so that no new caller can take it
    const [next] = waiting
    if (!next) return
    waiting.delete(next)
    next()
  }
  if (running.size < maxLoads) slot()
  else waiting.add(slot)
  return release
}

/** For tests. */
export function resetLoadSlots() {
  running.clear()
  waiting.clear()
}
