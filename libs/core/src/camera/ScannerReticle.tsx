import { animateTo } from '@widgets/animateTo'
import { useReducedMotion } from '@widgets/useReducedMotion'
import { useEffect, useState } from 'react'
import { Animated, Easing, View } from 'react-native'

type ScannerReticleProps = {
  className: string
  lineClassName: string
  borderColour?: string
  lineColour?: string
}

/** Longer than the distance from the frame to any edge of the screen. */
const shadeWidth = 1000

/**
 * Darkens the camera image around the frame, so that text on it is readable. It is a single wide border around a hole; the frame covers the
 * edge of the hole.
 */
const shade = {
  position: 'absolute',
  inset: 1 - shadeWidth,
  borderWidth: shadeWidth,
  borderRadius: shadeWidth + 23,
  borderColor: 'rgba(0, 0, 0, 0.7)',
} as const

const sweepTo = (progress: Animated.Value, end: number) => animateTo(progress, end, 1800, Easing.inOut(Easing.ease))

/** Frame that shows where to hold the code. The area around it is dark. */
export function ScannerReticle({ className, lineClassName, borderColour, lineColour }: ScannerReticleProps) {
  const isReduced = useReducedMotion()
  const [progress] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (isReduced) return progress.setValue(0.5)
    const sweep = Animated.loop(Animated.sequence([sweepTo(progress, 1), sweepTo(progress, 0)]))
    sweep.start()
    return () => sweep.stop()
  }, [isReduced, progress])

  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [8, 232] })
  return (
    <View>
      <View style={shade} />
      <View className={className} style={{ borderColor: borderColour }}>
        <Animated.View style={{ transform: [{ translateY }] }}>
          <View className={lineClassName} style={{ backgroundColor: lineColour }} />
        </Animated.View>
      </View>
    </View>
  )
}
