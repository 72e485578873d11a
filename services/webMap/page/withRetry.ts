/** In ms. */
const [initialRetryDelayMs, maxRetryDelayMs] = [1000, 20_000]

/** After so many ms, or with the network: then the answer is true. */
const untilOnline = (pause: number) =>
  new Promise<boolean>((over) => {
    setTimeout(over, pause, false)
    window.addEventListener('online', () => over(true), { once: true })
  })

/** Asks until there is an answer: the app itself may learn it only when the guest has left a dead spot. */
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
