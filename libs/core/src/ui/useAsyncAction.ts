import { useRef, useState } from 'react'

/** Whether the work is under way, and how to start it: a second press on the button comes to nothing, also before the next drawing. */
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
