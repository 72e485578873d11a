import { appState } from '@device/appState'

type Retry = { work: () => unknown; delayMs: number; timer?: ReturnType<typeof setTimeout> }

const initialRetryDelayMs = 30_000
const pending = new Map<string, Retry>()

/** Work that failed and has to succeed eventually. `runAll` retries all of it immediately, for example when the app is back online. */
export const retries = {
  /** Call this after every failure. The first retry follows after 30 seconds, each further one after twice the previous delay. */
  schedule(name: string, work: () => unknown) {
    const previous = pending.get(name)
    // several callers may fail at once: keep the work of the latest one
    if (previous?.timer) {
      previous.work = work
      return
    }
    const retry: Retry = { work, delayMs: previous ? previous.delayMs * 2 : initialRetryDelayMs }
    retry.timer = setTimeout(() => {
      retry.timer = undefined
      // in the background, wait for `runAll`, which the app calls when it returns to the foreground
      if (appState() === 'active') retry.work()
    }, retry.delayMs)
    pending.set(name, retry)
  },

  /** Call this on success, or when the work is no longer needed. */
  cancel(name: string) {
    clearTimeout(pending.get(name)?.timer)
    pending.delete(name)
  },

  runAll() {
    for (const { work } of [...pending.values()]) work()
  },

  cancelAll() {
    for (const name of [...pending.keys()]) retries.cancel(name)
  },
}
