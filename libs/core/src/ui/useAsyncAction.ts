import { useRef, useState } from 'react'

/** Runs async work for a button, and ignores presses until it has finished. */
export function useAsyncAction<Args extends unknown[]>(
  work: (...args: Args) => Promise<void>,
): [isBusy: boolean, start: (...args: Args) => Promise<void>] {
  // unlike the state, the ref also stops a second press before the next render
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
