import { appState, onAppState } from '@device/appState'
import type { Unsubscribe } from '@device/unsubscribe'

/**
 * Begins while the app is in front, and again each time that it comes back there; what `begin` gives back ends that. In the pocket nobody
 * looks, but positions keep an iPhone's app awake all day, with every timer. What lies over the app for a moment, as a call does, ends nothing.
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
