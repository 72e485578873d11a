import { animateTo, hasNativeDriver } from '@widgets/animateTo'
import { useState } from 'react'
import { Animated, PanResponder, useWindowDimensions } from 'react-native'

/** The speed it was thrown with, in points per second, but neither abrupt nor slow. */
const msToLeave = (way: number, speed: number) => Math.max(160, Math.min(280, (way / Math.max(speed, 1)) * 1000))

/** Lets a finger pull a sheet down by its handle. Let go far enough or fast enough, it leaves and then closes; else it springs back. */
export function useSheetDrag(onClose: () => void) {
  const { height } = useWindowDimensions()
  const [offset] = useState(() => new Animated.Value(0))
  const springBack = () => Animated.spring(offset, { toValue: 0, damping: 18, stiffness: 180, useNativeDriver: hasNativeDriver }).start()

  function release(way: number, speed: number) {
    if (way <= 80 && speed <= 800) return springBack()
    const left = Math.max(0, height - Math.max(0, way))
    animateTo(offset, height, msToLeave(left, speed)).start(({ finished }) => {
      if (finished) onClose()
    })
  }

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => dy > 8 && Math.abs(dx) <= 20,
    onPanResponderMove: (_, { dy }) => offset.setValue(Math.max(0, dy)),
    onPanResponderRelease: (_, { dy, vy }) => release(dy, vy * 1000),
    onPanResponderTerminate: springBack,
  })
  const dimming = offset.interpolate({ inputRange: [0, height], outputRange: [1, 0], extrapolate: 'clamp' })
  return { offset, dimming, panHandlers }
}
