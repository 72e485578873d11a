import { useRef, useState } from 'react'

/** Whether the work is under way, and how to start it: a second press on the button comes to nothing, also before the next drawing. */
export function useOneAtATime(work: () => Promise<void>): [isBusy: boolean, start: () => Promise<void>] {
  const isRunning = useRef(false)
  const [isBusy, setBusy] = useState(false)
  async function start() {
    if (isRunning.current) return
    isRunning.current = true
    setBusy(true)
    await work().finally(() => {
      isRunning.current = false
      setBusy(false)
    })
  }
  return [isBusy, start]
}
