import { appState, onAppState } from '@device/appState'
import { useEffectEvent } from 'react'
import { useVisit } from './useVisit'

const minute = 60_000

/** Calls with each visit to the screen, each minute of it, and each return to the app. */
export function useWhileSeen(look: () => void) {
  const lookIfActive = useEffectEvent(() => {
    if (appState() === 'active') look()
  })
  useVisit(() => {
    lookIfActive()
    const timer = setInterval(lookIfActive, minute)
    const endAppState = onAppState(lookIfActive)
    return () => {
      clearInterval(timer)
      endAppState()
    }
  })
}
