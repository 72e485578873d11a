import { animateTo } from '@widgets/animateTo'
import { type PropsWithChildren, useEffect, useState } from 'react'
import { Animated } from 'react-native'

type AnimatedBottomBarProps = PropsWithChildren<{
  isVisible: boolean
  /** how far it slides */
  height: number
  duration?: number
  className?: string
}>

/** Slides over the foot of a screen, and out of it. */
export function AnimatedBottomBar({ isVisible, height, duration = 300, className = '', children }: AnimatedBottomBarProps) {
  const [offset] = useState(() => new Animated.Value(height))
  const [isGone, setIsGone] = useState(!isVisible)
  if (isVisible && isGone) setIsGone(false)
  useEffect(() => {
    const move = animateTo(offset, isVisible ? 0 : height, duration)
    move.start(({ finished }) => finished && setIsGone(!isVisible))
    return () => move.stop()
  }, [offset, isVisible, height, duration])

  return (
    <Animated.View className={`absolute inset-x-0 bottom-0 ${className}`} style={{ transform: [{ translateY: offset }] }}>
      {/* what is out of sight can be neither pressed nor heard */}
      {!isGone && children}
    </Animated.View>
  )
}
