import { animateTo } from '@widgets/animateTo'
import { announce } from '@widgets/announce'
import { useReducedMotion } from '@widgets/useReducedMotion'
import { useEffect, useState } from 'react'
import { Animated, Text } from 'react-native'

type ToastProps = {
  message: string
  visible: boolean
  /** called when the time is up; the caller then sets `visible` to false */
  onHide: () => void
  testId?: string
  backgroundColor?: string
  textColor?: string
  /** time between fade-in and fade-out */
  durationMs?: number
  fadeInMs?: number
  fadeOutMs?: number
}

/** Short message at the bottom of the screen that disappears automatically. */
export default function Toast({
  message,
  visible,
  onHide,
  testId,
  backgroundColor = '#2563EB',
  textColor = '#FFFFFF',
  durationMs = 3000,
  fadeInMs = 300,
  fadeOutMs = 300,
}: ToastProps) {
  const maxFadeMs = useReducedMotion() ? 150 : Number.POSITIVE_INFINITY
  const [opacity] = useState(() => new Animated.Value(0))

  useEffect(() => {
    if (!visible) return
    const sequence = Animated.sequence([
      animateTo(opacity, 1, Math.min(fadeInMs, maxFadeMs)),
      Animated.delay(durationMs),
      animateTo(opacity, 0, Math.min(fadeOutMs, maxFadeMs)),
    ])
    sequence.start(({ finished }) => {
      if (finished) onHide()
    })
    return () => sequence.stop()
  }, [visible, onHide, durationMs, fadeInMs, fadeOutMs, maxFadeMs, opacity])

  useEffect(() => {
    if (visible) announce(message)
  }, [visible, message])

  if (!visible) return null
  return (
    <Animated.View accessible accessibilityRole="alert" testID={testId} style={[containerStyle, { backgroundColor, opacity }]}>
      <Text className="font-normal text-[14px] leading-[20px]" style={{ color: textColor }}>
        {message}
      </Text>
    </Animated.View>
  )
}

const containerStyle = {
  position: 'absolute',
  right: 20,
  bottom: 80,
  left: 20,
  zIndex: 9999,
  alignItems: 'center',
  padding: 12,
  borderRadius: 8,
} as const
