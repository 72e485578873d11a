import { useReducedMotion } from '@widgets/useReducedMotion'
import { type PropsWithChildren, useEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import type { FlipProps } from './EntitlementFlipCard'

/** In ms, for the card and for what makes room for it. */
export const turnMs = 450

/** What stands below a card. It folds away for the card's back, which is longer than the front. */
export function LaneFooter({ flip, flipped, className, children }: PropsWithChildren<FlipProps & { className: string }>) {
  const isReduced = useReducedMotion()
  const [height, setHeight] = useState(0)
  // on a phone `flip` runs in the native half, which animates no heights: they need a value of their own
  const [room] = useState(() => new Animated.Value(1))
  useEffect(() => {
    const change = Animated.timing(room, { toValue: flipped ? 0 : 1, duration: isReduced ? 0 : turnMs, useNativeDriver: false })
    change.start()
    return () => change.stop()
  }, [flipped, isReduced, room])

  return (
    <Animated.View style={{ width: '100%', overflow: 'hidden', height: height ? Animated.multiply(room, height) : undefined }}>
      <Animated.View
        style={{ opacity: flip.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }), pointerEvents: flipped ? 'none' : 'auto' }}
      >
        <View className={className} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
          {children}
        </View>
      </Animated.View>
    </Animated.View>
  )
}
