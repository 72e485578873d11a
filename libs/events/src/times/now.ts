import { whileForeground } from '@widgets/whileForeground'
import { useEffect, useState } from 'react'

/** In ms. */
export const LIVE_TICK_MS = 60_000

type Listener = (now: Date) => void

const listeners = new Set<Listener>()
let tick: ReturnType<typeof setTimeout> | undefined
let endClock: (() => void) | undefined

function tell() {
  const now = new Date()
  for (const listener of listeners) listener(now)
}

function waitForNextMinute() {
  clearTimeout(tick)
  tick = setTimeout(
    () => {
      tell()
      waitForNextMinute()
    },
    LIVE_TICK_MS - (Date.now() % LIVE_TICK_MS),
  )
}

/** Tells the time at each whole minute, and when the guest comes back to the app. One clock serves all who ask. */
export function subscribeToNow(listener: Listener): () => void {
  listeners.add(listener)
  endClock ??= whileForeground((isBack) => {
    if (isBack) tell()
    waitForNextMinute()
    return () => clearTimeout(tick)
  })
  return () => {
    listeners.delete(listener)
    if (listeners.size) return
    endClock?.()
    endClock = undefined
  }
}

/** Hand it to every function that would else read the clock: compiled, a component keeps such an answer. */
export function useNow(): Date {
  const [now, setNow] = useState(() => new Date())
  useEffect(() => subscribeToNow(setNow), [])
  return now
}
