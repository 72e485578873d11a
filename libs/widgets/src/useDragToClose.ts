import { useEffect, useRef, useState } from 'react'
import { Animated, useWindowDimensions } from 'react-native'
import { animateTo, hasNativeDriver } from './animateTo'
import { usePan } from './usePan'

export type DragLimits = {
  /** in points: let go further down, the sheet closes */
  distance?: number
  /** in points per ms: let go faster, it closes from anywhere */
  speed?: number
  /** whether a finger that has moved so far pulls, and does not just press */
  isPull?: (dx: number, dy: number) => boolean
  /** brings back a sheet that does not close */
  spring?: Omit<Animated.SpringAnimationConfig, 'toValue' | 'useNativeDriver'>
  /** For a sheet that nothing else moves away: the time for the rest of its way. It closes when it has gone, not when it is let go. */
  msToLeave?: (rest: number, speed: number) => number
}

const isDown = (_: number, dy: number) => dy > 8
/** A finger that has rested for so long before it lets go throws nothing, whatever its last move was. */
const msOfRest = 100

const softly = { damping: 18, stiffness: 180 }

/** Lets a finger pull a sheet down by its handle. `dragAnim` is its way from where it stood when it became `visible`. */
export function useDragToClose(
  visible: boolean,
  onClose: () => void,
  { distance = 80, speed = 0.8, isPull = isDown, spring = softly, msToLeave }: DragLimits = {},
) {
  const { height } = useWindowDimensions()
  const [dragAnim] = useState(() => new Animated.Value(0))
  const [isPulled, setPulled] = useState(false)
  const movedAt = useRef(0)
  useEffect(() => {
    if (visible) dragAnim.setValue(0)
  }, [visible, dragAnim])

  function letGo(way: number, velocity: number) {
    // a browser takes a pull by mouse for a press on the handle, too, and says so at once after it
    setTimeout(() => setPulled(false))
    if (way <= distance && velocity <= speed) {
      return Animated.spring(dragAnim, { ...spring, toValue: 0, useNativeDriver: hasNativeDriver }).start()
    }
    if (!msToLeave) return onClose()
    animateTo(dragAnim, height, msToLeave(height - way, velocity)).start(({ finished }) => {
      if (finished) onClose()
    })
  }

  const panHandlers = usePan({
    onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => isPull(dx, dy),
    onPanResponderGrant: () => {
      movedAt.current = Date.now()
      setPulled(true)
    },
    onPanResponderMove: (_, { dy }) => {
      movedAt.current = Date.now()
      dragAnim.setValue(Math.max(0, dy))
    },
    onPanResponderRelease: (_, { dy, vy }) => letGo(Math.max(0, dy), Date.now() - movedAt.current > msOfRest ? 0 : vy),
    onPanResponderTerminate: () => letGo(0, 0),
  })
  return { dragAnim, isPulled, panHandlers }
}
