import { whileInFront } from '@widgets/whileInFront'
import { useEffectEvent } from 'react'
import { useVisit } from './useVisit'

const minute = 60_000

/** Calls with each visit to the screen, each minute of it, and each return to the app. */
export function useWhileSeen(look: () => void) {
  const lookAgain = useEffectEvent(look)
  useVisit(() =>
    whileInFront(() => {
      lookAgain()
      const timer = setInterval(lookAgain, minute)
      return () => clearInterval(timer)
    }),
  )
}
