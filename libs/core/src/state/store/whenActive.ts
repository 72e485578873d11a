import { appState, onAppState } from '@device/appState'

/** Resolves when the app is in the foreground, immediately if it already is. */
export function whenActive(): Promise<void> {
  return new Promise((resolve) => {
    if (appState() === 'active') return resolve()
    const unsubscribe = onAppState((now) => {
      if (now !== 'active') return
      unsubscribe()
      resolve()
    })
  })
}
