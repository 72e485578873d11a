/** A list that is flicked through must not start dozens of loads at once. */
const most = 6

type Turn = () => void

const running = new Set<Turn>()
const waiting = new Set<Turn>()

/** Calls `begin` when its turn has come, in the order in which all have asked. The returned function ends the turn, or the wait for it. */
export function takeLoadSlot(begin: () => void): () => void {
  const turn = () => {
    running.add(turn)
    begin()
  }
  const giveBack = () => {
    waiting.delete(turn)
    if (!running.delete(turn)) return
    // passed on in the same step, or a newcomer would be one too many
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
