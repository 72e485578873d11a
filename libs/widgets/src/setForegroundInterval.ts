import type { Unsubscribe } from '@device/unsubscribe'
import { whileForeground } from './whileForeground'

/** An interval that pauses in the background. It runs the work immediately when the app returns to the foreground. */
export function setForegroundInterval(work: () => void, intervalMs: number): Unsubscribe {
  return whileForeground((isBack) => {
    if (isBack) work()
    const timer = setInterval(work, intervalMs)
    return () => clearInterval(timer)
  })
}
