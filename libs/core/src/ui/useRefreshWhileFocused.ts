import { whileForeground } from '@widgets/whileForeground'
import { useEffectEvent } from 'react'
import { useOnFocus } from './useOnFocus'

const minute = 60_000

/** Calls with each visit to the screen, each minute of it, and each return to the app. */
export function useRefreshWhileFocused(look: () => void) {
  const lookAgain = useEffectEvent(look)
  useOnFocus(() =>
    whileForeground(() => {
      lookAgain()
      const timer = setInterval(lookAgain, minute)
      return () => clearInterval(timer)
    }),
  )
}
