import type { Unsubscribe } from '@device/unsubscribe'
import { whileForeground } from './whileForeground'

/** An interval that pauses in the background. It runs the work immediately when the app returns to the foreground. */
export function setForegroundInterval(work: () => void, ms: number): Unsubscribe {
  return whileForeground((isBack) => {
    if (isBack) work()
    const timer = setInterval(work, ms)
    return () => clearInterval(timer)
  })
}
