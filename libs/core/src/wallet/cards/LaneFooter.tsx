import { useReducedMotion } from '@widgets/useReducedMotion'
import { type PropsWithChildren, useEffect, useState } from 'react'
import { Animated, View } from 'react-native'
import type { FlipProps } from './EntitlementFlipCard'

/** Duration of the card flip, and of the footer that collapses with it. */
export const flipDurationMs = 450

/** The area below a card. It collapses while the back is shown, because the back needs more room than the front. */
export function LaneFooter({ flip, flipped, className, children }: PropsWithChildren<FlipProps & { className: string }>) {
  const isReduced = useReducedMotion()
  const [height, setHeight] = useState(0)
  // `flip` uses the native driver on phones, which cannot animate heights
  const [expansion] = useState(() => new Animated.Value(1))
  useEffect(() => {
    const animation = Animated.timing(expansion, {
      toValue: flipped ? 0 : 1,
      duration: isReduced ? 0 : flipDurationMs,
      useNativeDriver: false,
    })
    animation.start()
    return () => animation.stop()
  }, [flipped, isReduced, expansion])

  return (
    <Animated.View style={{ width: '100%', overflow: 'hidden', height: height ? Animated.multiply(expansion, height) : undefined }}>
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
