const [initialRetryDelayMs, maxRetryDelayMs] = [1000, 20_000]

/** Resolves after `pause` ms with false, or with true as soon as the browser is online. */
const untilOnline = (pause: number) =>
  new Promise<boolean>((over) => {
    setTimeout(over, pause, false)
    window.addEventListener('online', () => over(true), { once: true })
  })

/** Retries until it succeeds: the guest may be without reception for a while. */
export async function withRetry<Reply>(read: () => Promise<Reply>, onFail?: () => void): Promise<Reply> {
  let pause = initialRetryDelayMs
  for (;;) {
    try {
      return await read()
    } catch (error) {
      console.warn(error)
      onFail?.()
    }
    pause = (await untilOnline(pause)) ? initialRetryDelayMs : Math.min(2 * pause, maxRetryDelayMs)
  }
}
