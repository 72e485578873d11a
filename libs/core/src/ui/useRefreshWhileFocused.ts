import { whileForeground } from '@widgets/whileForeground'
import { useEffectEvent } from 'react'
import { useOnFocus } from './useOnFocus'

const minute = 60_000

/** Calls `look` when the screen gets the focus, every minute after that, and when the app returns to the foreground. */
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
