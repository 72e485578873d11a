import { useRef, useState } from 'react'
import { usePan } from './usePan'

/** In points: a finger that has moved less presses. */
const SWIPE = 36

/** Tells when a finger has gone to the side: 1 for the next thing, which comes from the right, -1 for the one before. */
export function useSideSwipe(onSwipe: (step: 1 | -1) => void) {
  const [isSwiped, setSwiped] = useState(false)
  /** how far it had gone when it no longer pressed: from there on its way is counted anew */
  const begun = useRef(0)
  const panHandlers = usePan({
    onMoveShouldSetPanResponderCapture(_, { dx, dy }) {
      begun.current = dx
      return Math.abs(dx) >= SWIPE && Math.abs(dx) > Math.abs(dy)
    },
    onPanResponderGrant: () => setSwiped(true),
    onPanResponderRelease(_, { dx }) {
      // a browser takes a swipe by mouse for a press, too, and says so at once after it
      setTimeout(() => setSwiped(false))
      const way = begun.current + dx
      if (Math.abs(way) >= SWIPE) onSwipe(way < 0 ? 1 : -1)
    },
    onPanResponderTerminate: () => setSwiped(false),
  })
  return { isSwiped, panHandlers }
}
