import { useRef, useState } from 'react'
import { usePan } from './usePan'

/**
 * Tells when a finger has gone to the side: 1 for the next thing, which comes from the right, -1 for the one before. One that has moved
 * by less than `distance`, in points, presses.
 */
export function useHorizontalSwipe(onSwipe: (step: 1 | -1) => void, distance = 36) {
  const [isSwiped, setSwiped] = useState(false)
  /** how far it had gone when it no longer pressed: from there on its way is counted anew */
  const begun = useRef(0)
  const panHandlers = usePan({
    onStartShouldSetPanResponderCapture() {
      // a mouse may be let go where the page does not hear of it
      setSwiped(false)
      return false
    },
    onMoveShouldSetPanResponderCapture(_, { dx, dy }) {
      begun.current = dx
      return Math.abs(dx) >= distance && Math.abs(dx) > Math.abs(dy)
    },
    onPanResponderGrant: () => setSwiped(true),
    onPanResponderRelease(_, { dx }) {
      // a browser takes a swipe by mouse for a press, too, and says so at once after it
      setTimeout(() => setSwiped(false))
      const way = begun.current + dx
      if (Math.abs(way) >= distance) onSwipe(way < 0 ? 1 : -1)
    },
    onPanResponderTerminate: () => setSwiped(false),
  })
  return { isSwiped, panHandlers }
}
