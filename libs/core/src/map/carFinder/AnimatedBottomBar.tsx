import { animateTo } from '@widgets/animateTo'
import { type PropsWithChildren, useEffect, useState } from 'react'
import { Animated } from 'react-native'

type AnimatedBottomBarProps = PropsWithChildren<{
  isVisible: boolean
  /** distance that it slides */
  height: number
  /** in ms */
  duration?: number
  className?: string
}>

/** Panel that slides in and out at the bottom of a screen. */
export function AnimatedBottomBar({ isVisible, height, duration = 300, className = '', children }: AnimatedBottomBarProps) {
  const [offset] = useState(() => new Animated.Value(height))
  const [isHidden, setIsHidden] = useState(!isVisible)
  if (isVisible && isHidden) setIsHidden(false)
  useEffect(() => {
    const animation = animateTo(offset, isVisible ? 0 : height, duration)
    animation.start(({ finished }) => finished && setIsHidden(!isVisible))
    return () => animation.stop()
  }, [offset, isVisible, height, duration])

  return (
    <Animated.View className={`absolute inset-x-0 bottom-0 ${className}`} style={{ transform: [{ translateY: offset }] }}>
      {/* unmount hidden content, so that it cannot be pressed or read by a screen reader */}
      {!isHidden && children}
    </Animated.View>
  )
}
