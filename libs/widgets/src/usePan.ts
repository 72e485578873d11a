import { useLayoutEffect, useRef, useState } from 'react'
import { PanResponder, type PanResponderCallbacks } from 'react-native'

/** Follows a finger. Its way is counted from one responder alone: another one, made at a drawing in the middle of it, would begin anew. */
export function usePan(callbacks: PanResponderCallbacks) {
  // the compiler takes the reading of `latest` for a part of the drawing: but it happens when a finger moves
  'use no memo'
  const latest = useRef(callbacks)
  useLayoutEffect(() => {
    latest.current = callbacks
  })
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponderCapture: (...touch) => latest.current.onStartShouldSetPanResponderCapture?.(...touch) ?? false,
      onMoveShouldSetPanResponderCapture: (...move) => latest.current.onMoveShouldSetPanResponderCapture?.(...move) ?? false,
      onPanResponderGrant: (...move) => latest.current.onPanResponderGrant?.(...move),
      onPanResponderMove: (...move) => latest.current.onPanResponderMove?.(...move),
      onPanResponderRelease: (...move) => latest.current.onPanResponderRelease?.(...move),
      onPanResponderTerminate: (...move) => latest.current.onPanResponderTerminate?.(...move),
    }),
  )
  return panHandlers
}
