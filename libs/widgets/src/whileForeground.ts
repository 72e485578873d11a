import { appState, onAppState } from '@device/appState'
import type { Unsubscribe } from '@device/unsubscribe'

/**
 * Calls `begin` whenever the app is in the foreground, and the returned function when it goes to the background. Timers need this: location
 * updates keep an iOS app running in the background all day. An inactive app, for example during a call, counts as foreground. `isBack` is
 * true after a return from the background, and false for the first call if the app is already in the foreground.
 */
export function whileForeground(begin: (isBack: boolean) => Unsubscribe): Unsubscribe {
  let end = appState() === 'background' ? undefined : begin(false)
  const endAppState = onAppState((now) => {
    if (now !== 'background') {
      end ??= begin(true)
      return
    }
    end?.()
    end = undefined
  })
  return () => {
    endAppState()
    end?.()
    end = undefined
  }
}
