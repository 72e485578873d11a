import { useRef, useState } from 'react'

/** Runs async work for a button, one call at a time. The ref ignores a second press even before the next render. */
export function useAsyncAction<Args extends unknown[]>(
  work: (...args: Args) => Promise<void>,
): [isBusy: boolean, start: (...args: Args) => Promise<void>] {
  const isRunning = useRef(false)
  const [isBusy, setBusy] = useState(false)
  async function start(...args: Args) {
    if (isRunning.current) return
    isRunning.current = true
    setBusy(true)
    await work(...args).finally(() => {
      isRunning.current = false
      setBusy(false)
    })
  }
  return [isBusy, start]
}
