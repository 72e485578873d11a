import { whileForeground } from '@widgets/whileForeground'
import { useEffectEvent } from 'react'
import { useOnFocus } from './useOnFocus'

const intervalMs = 60_000

/** Calls `refresh` when the screen gets the focus, every minute after that, and when the app returns to the foreground. */
export function useRefreshWhileFocused(refresh: () => void) {
  const latestRefresh = useEffectEvent(refresh)
  useOnFocus(() =>
    whileForeground(() => {
      latestRefresh()
      const timer = setInterval(latestRefresh, intervalMs)
      return () => clearInterval(timer)
    }),
  )
}
