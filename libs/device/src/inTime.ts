/** Work that takes longer than so many milliseconds fails. A phone sets its requests no limit: what the network swallows would never end. */
export function inTime<Result>(limit: number, work: (signal: AbortSignal) => Promise<Result>): Promise<Result> {
  const request = new AbortController()
  let timer: ReturnType<typeof setTimeout> | undefined
  const late = new Promise<never>((_, fail) => {
    timer = setTimeout(() => {
      fail(Object.assign(new Error(`No answer within ${limit} ms`), { name: 'TimeoutError' }))
      request.abort()
    }, limit)
  })
  return Promise.race([work(request.signal), late]).finally(() => clearTimeout(timer))
}
