/** Resolves with `fallback` if the promise takes longer than `timeoutMs`. */
export function withFallbackAfter<T>(promise: Promise<T>, timeoutMs: number, fallback: T): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const timeout = new Promise<T>((resolve) => {
    timer = setTimeout(resolve, timeoutMs, fallback)
  })
  return Promise.race([promise, timeout]).finally(() => clearTimeout(timer))
}
