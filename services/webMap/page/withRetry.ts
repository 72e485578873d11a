const initialRetryDelayMs = 1000
const maxRetryDelayMs = 20_000

/** Resolves with false after the delay, or with true if the browser comes back online before that. */
const waitForOnline = (delayMs: number) =>
  new Promise<boolean>((resolve) => {
    setTimeout(resolve, delayMs, false)
    window.addEventListener('online', () => resolve(true), { once: true })
  })

/** Retries until it succeeds: the guest may be without reception for a while. */
export async function withRetry<Reply>(send: () => Promise<Reply>, onFail?: () => void): Promise<Reply> {
  let delayMs = initialRetryDelayMs
  for (;;) {
    try {
      return await send()
    } catch (error) {
      console.warn(error)
      onFail?.()
    }
    delayMs = (await waitForOnline(delayMs)) ? initialRetryDelayMs : Math.min(2 * delayMs, maxRetryDelayMs)
  }
}
