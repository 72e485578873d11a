import { appState } from '@device/appState'

type Retry = { work: () => unknown; wait: number; timer?: ReturnType<typeof setTimeout> }

const initialRetryDelayMs = 30_000
const waiting = new Map<string, Retry>()

/** What has failed and must not stay undone. The store tries all of it again when the guest or the platform comes back. */
export const retries = {
  /** Call it after each failure. The work follows in half a minute, and when it fails again, in twice the time. */
  schedule(name: string, work: () => unknown) {
    const before = waiting.get(name)
    // several may have failed at once: the last knows best what is needed now
    if (before?.timer) {
      before.work = work
      return
    }
    const retry: Retry = { work, wait: before ? before.wait * 2 : initialRetryDelayMs }
    retry.timer = setTimeout(() => {
      retry.timer = undefined
      if (appState() === 'active') retry.work()
    }, retry.wait)
    waiting.set(name, retry)
  },

  /** It has worked. */
  cancel(name: string) {
    clearTimeout(waiting.get(name)?.timer)
    waiting.delete(name)
  },

  runAll() {
    for (const { work } of [...waiting.values()]) work()
  },

  cancelAll() {
    for (const name of [...waiting.keys()]) retries.cancel(name)
  },
}
