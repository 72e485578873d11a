import { useRef, useState } from 'react'

/** Runs async work for a button, one call at a time. The ref ignores a second press even before the next render. */
export function useAsyncAction<Given extends unknown[]>(
  work: (...given: Given) => Promise<void>,
): [isBusy: boolean, start: (...given: Given) => Promise<void>] {
  const isRunning = useRef(false)
  const [isBusy, setBusy] = useState(false)
  async function start(...given: Given) {
    if (isRunning.current) return
    isRunning.current = true
    setBusy(true)
    await work(...given).finally(() => {
      isRunning.current = false
      setBusy(false)
    })
  }
  return [isBusy, start]
}
