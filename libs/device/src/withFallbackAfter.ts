/** Resolves with `late` if `answer` takes longer than `wait` ms. */
export function withFallbackAfter<T>(answer: Promise<T>, wait: number, late: T): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const waited = new Promise<T>((resolve) => {
    timer = setTimeout(resolve, wait, late)
  })
  return Promise.race([answer, waited]).finally(() => clearTimeout(timer))
}
