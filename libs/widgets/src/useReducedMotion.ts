import { useSyncExternalStore } from 'react'
import { AccessibilityInfo } from 'react-native'

let isReduced = false
let isSubscribed = false
const listeners = new Set<() => void>()

function update(value: boolean) {
  isReduced = value
  for (const listener of listeners) listener()
}

function subscribe(listener: () => void) {
  listeners.add(listener)
  if (!isSubscribed) {
    isSubscribed = true
    AccessibilityInfo.addEventListener('reduceMotionChanged', update)
    AccessibilityInfo.isReduceMotionEnabled().then(update)
  }
  return () => {
    listeners.delete(listener)
  }
}

/** Whether the guest prefers reduced motion. Then nothing may move, scale or rotate, and a fade takes 150 ms at most. */
export const useReducedMotion = () => useSyncExternalStore(subscribe, () => isReduced)
