import { useSyncExternalStore } from 'react'
import { AccessibilityInfo } from 'react-native'

let isReduced = false
let isAsked = false
const listeners = new Set<() => void>()

function tell(answer: boolean) {
  isReduced = answer
  for (const listener of listeners) listener()
}

function listen(listener: () => void) {
  listeners.add(listener)
  if (!isAsked) {
    isAsked = true
    AccessibilityInfo.addEventListener('reduceMotionChanged', tell)
    AccessibilityInfo.isReduceMotionEnabled().then(tell)
  }
  return () => {
    listeners.delete(listener)
  }
}

/** Whether the guest prefers reduced motion. Then nothing may move, scale or rotate, and a fade takes 150 ms at most. */
export const useReducedMotion = () => useSyncExternalStore(listen, () => isReduced)
