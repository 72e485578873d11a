import type { End } from '@device/end'
import { whileInFront } from './whileInFront'

/** An interval that rests in the pocket. When the guest is back, the work is done at once. */
export function repeatInFront(work: () => void, ms: number): End {
  return whileInFront((isBack) => {
    if (isBack) work()
    const timer = setInterval(work, ms)
    return () => clearInterval(timer)
  })
}
