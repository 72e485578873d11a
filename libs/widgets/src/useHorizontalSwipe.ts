import { useRef, useState } from 'react'
import { usePan } from './usePan'

/**
 * Detects a horizontal swipe: 1 to the left, for the next item, and -1 to the right, for the previous one. A movement of less than
 * `distance` points is a press. Ignore presses while `isSwiped` is true.
 */
export function useHorizontalSwipe(onSwipe: (step: 1 | -1) => void, distance = 36) {
  const [isSwiped, setSwiped] = useState(false)
  /** the movement before the gesture was recognised: `PanResponder` restarts `dx` at 0 there */
  const initialDx = useRef(0)
  const panHandlers = usePan({
    onStartShouldSetPanResponderCapture() {
      // resets a swipe whose end was missed, because the mouse was released outside the page
      setSwiped(false)
      return false
    },
    onMoveShouldSetPanResponderCapture(_, { dx, dy }) {
      initialDx.current = dx
      return Math.abs(dx) >= distance && Math.abs(dx) > Math.abs(dy)
    },
    onPanResponderGrant: () => setSwiped(true),
    onPanResponderRelease(_, { dx }) {
      // browsers report a click immediately after a swipe with the mouse
      setTimeout(() => setSwiped(false))
      const totalDx = initialDx.current + dx
      if (Math.abs(totalDx) >= distance) onSwipe(totalDx < 0 ? 1 : -1)
    },
    onPanResponderTerminate: () => setSwiped(false),
  })
  return { isSwiped, panHandlers }
}
