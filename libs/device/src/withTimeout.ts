import { delay } from './delay'
import { withFallbackAfter } from './withFallbackAfter'

/** With the time at which each began. */
const underWay = new Map<Promise<unknown>, number>()

/**
 * While a phone suspends the app, no timer fires. When it continues, all overdue timers fire at once, before the app has read the answers
 * that have arrived meanwhile. This is how long it has to read them.
 */
const afterSuspensionMs = 3000

/** Work that takes longer than so many milliseconds fails. A phone sets its requests no limit: what the network swallows would never end. */
export function withTimeout<Result>(timeoutMs: number, work: (signal: AbortSignal) => Promise<Result>): Promise<Result> {
  const request = new AbortController()
  let timer: ReturnType<typeof setTimeout> | undefined
  const late = new Promise<never>((_, fail) => {
    const end = Date.now() + timeoutMs
    const stop = (name: string) => {
      fail(Object.assign(new Error(`No answer within ${timeoutMs} ms`), { name }))
      request.abort()
    }
    timer = setTimeout(() => {
      const wasSuspended = Date.now() > end + afterSuspensionMs
      // not a "TimeoutError": the connection is probably gone, so a retry helps
      if (wasSuspended) timer = setTimeout(stop, afterSuspensionMs, 'SuspendedError')
      else stop('TimeoutError')
    }, timeoutMs)
  })
  const answer = Promise.race([work(request.signal), late]).finally(() => {
    clearTimeout(timer)
    underWay.delete(answer)
  })
  underWay.set(answer, Date.now())
  return answer
}

/** An answer mostly leads to the next question, within so many ms. */
const quietMs = 100

/**
 * For what can wait: until no work `withTimeout` is under way any more, but `maxWaitMs` ms at most. Work that began longer ago than that does not
 * count, since it may never end.
 */
export async function waitForNetworkIdle(maxWaitMs: number): Promise<void> {
  const end = Date.now() + maxWaitMs
  const young = () => [...underWay].flatMap(([answer, began]) => (Date.now() - began < maxWaitMs ? [answer] : []))
  for (let answers = young(); answers.length > 0 && Date.now() < end; answers = young()) {
    await withFallbackAfter<unknown>(Promise.allSettled(answers), end - Date.now(), undefined)
    await delay(quietMs)
  }
}
