import { useState } from 'react'
import { PanResponder } from 'react-native'

/** In points: a finger that has moved less presses. */
const SWIPE = 36

/** Tells when a finger has gone to the side: 1 for the next thing, which comes from the right, -1 for the one before. */
export function useSideSwipe(onSwipe: (step: 1 | -1) => void) {
  const [isSwiped, setSwiped] = useState(false)
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.abs(dx) >= SWIPE && Math.abs(dx) > Math.abs(dy),
    onPanResponderGrant: () => setSwiped(true),
    onPanResponderRelease(_, { dx }) {
      // a browser takes a swipe by mouse for a press, too, and says so at once after it
      setTimeout(() => setSwiped(false))
      if (Math.abs(dx) >= SWIPE) onSwipe(dx < 0 ? 1 : -1)
    },
    onPanResponderTerminate: () => setSwiped(false),
  })
  return { isSwiped, panHandlers }
}
