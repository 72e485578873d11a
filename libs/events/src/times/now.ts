import { whileForeground } from '@widgets/whileForeground'
import { useEffect, useState } from 'react'

export const LIVE_TICK_MS = 60_000

type Listener = (now: Date) => void

const listeners = new Set<Listener>()
let tick: ReturnType<typeof setTimeout> | undefined
let stopClock: (() => void) | undefined

function notify() {
  const now = new Date()
  for (const listener of listeners) listener(now)
}

function waitForNextMinute() {
  clearTimeout(tick)
  tick = setTimeout(
    () => {
      notify()
      waitForNextMinute()
    },
    LIVE_TICK_MS - (Date.now() % LIVE_TICK_MS),
  )
}

/** Calls the listener at each full minute, and when the app returns to the foreground. All listeners share one timer. */
export function subscribeToNow(listener: Listener): () => void {
  listeners.add(listener)
  stopClock ??= whileForeground((isBack) => {
    if (isBack) notify()
    waitForNextMinute()
    return () => clearTimeout(tick)
  })
  return () => {
    listeners.delete(listener)
    if (listeners.size) return
    stopClock?.()
    stopClock = undefined
  }
}

/**
 * The current time, updated every minute. Pass it to functions that would otherwise read the clock: React Compiler caches their results.
 */
export function useNow(): Date {
  const [now, setNow] = useState(() => new Date())
  useEffect(() => subscribeToNow(setNow), [])
  return now
}
