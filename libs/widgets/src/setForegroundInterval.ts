import type { Unsubscribe } from '@device/unsubscribe'
import { whileForeground } from './whileForeground'

/** An interval that rests in the pocket. When the guest is back, the work is done at once. */
export function setForegroundInterval(work: () => void, ms: number): Unsubscribe {
  return whileForeground((isBack) => {
    if (isBack) work()
    const timer = setInterval(work, ms)
    return () => clearInterval(timer)
  })
}
