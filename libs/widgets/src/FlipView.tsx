import type { PropsWithChildren, ReactNode } from 'react'
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { inertProps } from './inertProps'

type FlipViewProps = {
  /** 0 shows the front, 1 the back; animate it to flip the view */
  progress: Animated.Value
  /** which side can be pressed and reached by screen readers: the back if true. Change it when the flip starts. */
  isFlipped: boolean
  front: ReactNode
  back: ReactNode
  perspective?: number
  style?: StyleProp<ViewStyle>
}

/** Flips between two views around the vertical axis. The front determines the size. */
export function FlipView({ progress, isFlipped, front, back, perspective = 2000, style }: FlipViewProps) {
  const sideStyle = (from: string, to: string, opacity: number[]) => ({
    opacity: progress.interpolate({ inputRange: [0, 0.5, 0.501, 1], outputRange: opacity }),
    transform: [{ perspective }, { rotateY: progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] }) }],
  })
  return (
    <Animated.View style={style}>
      <Side isInert={isFlipped} style={[{ flexGrow: 1, flexShrink: 1 }, sideStyle('0deg', '180deg', [1, 1, 0, 0])]}>
        {front}
      </Side>
      <Side isInert={!isFlipped} style={[StyleSheet.absoluteFill, sideStyle('180deg', '360deg', [0, 0, 1, 1])]}>
        {back}
      </Side>
    </Animated.View>
  )
}

type SideProps = PropsWithChildren<{ isInert: boolean; style: StyleProp<ViewStyle> | object }>

const Side = ({ isInert, style, children }: SideProps) => (
  <Animated.View
    {...inertProps(isInert)}
    style={[{ backfaceVisibility: 'hidden', pointerEvents: isInert ? 'none' : 'auto' }, style as ViewStyle]}
  >
    {children}
  </Animated.View>
)
