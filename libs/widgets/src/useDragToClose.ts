import { useEffect, useState } from 'react'
import { Animated, PanResponder } from 'react-native'
import { hasNativeDriver } from './animateTo'

/** Lets a finger pull a sheet down by its handle. Let go far enough or fast enough, it closes from there; else it springs back. */
export function useDragToClose(visible: boolean, onClose: () => void) {
  const [dragAnim] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (visible) dragAnim.setValue(0)
  }, [visible, dragAnim])

  const springBack = () => Animated.spring(dragAnim, { toValue: 0, tension: 90, friction: 12, useNativeDriver: hasNativeDriver }).start()
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_, { dy }) => Math.abs(dy) > 4,
    onPanResponderMove: (_, { dy }) => dragAnim.setValue(Math.max(0, dy)),
    onPanResponderRelease: (_, { dy, vy }) => (dy > 80 || vy > 0.6 ? onClose() : springBack()),
    onPanResponderTerminate: springBack,
  })
  return { dragAnim, panHandlers }
}
