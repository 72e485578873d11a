import type { PropsWithChildren, ReactNode } from 'react'
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { inertProps } from './inertProps'

type TurningFacesProps = {
  /** 0 shows the front, 1 the back; between them both turn */
  turn: Animated.Value
  /** true from the moment on in which the back is asked for: it takes the touches, and the front does not */
  isTurned: boolean
  front: ReactNode
  back: ReactNode
  perspective?: number
  style?: StyleProp<ViewStyle>
}

/** Two sides of one thing, which turns about its upright axis. The front gives it its size. */
export function FlipView({ turn, isTurned, front, back, perspective = 2000, style }: TurningFacesProps) {
  const face = (from: string, to: string, opacity: number[]) => ({
    opacity: turn.interpolate({ inputRange: [0, 0.5, 0.501, 1], outputRange: opacity }),
    transform: [{ perspective }, { rotateY: turn.interpolate({ inputRange: [0, 1], outputRange: [from, to] }) }],
  })
  return (
    <Animated.View style={style}>
      <Face isAway={isTurned} style={[{ flexGrow: 1, flexShrink: 1 }, face('0deg', '180deg', [1, 1, 0, 0])]}>
        {front}
      </Face>
      <Face isAway={!isTurned} style={[StyleSheet.absoluteFill, face('180deg', '360deg', [0, 0, 1, 1])]}>
        {back}
      </Face>
    </Animated.View>
  )
}

type FaceProps = PropsWithChildren<{ isAway: boolean; style: StyleProp<ViewStyle> | object }>

const Face = ({ isAway, style, children }: FaceProps) => (
  <Animated.View
    {...inertProps(isAway)}
    style={[{ backfaceVisibility: 'hidden', pointerEvents: isAway ? 'none' : 'auto' }, style as ViewStyle]}
  >
    {children}
  </Animated.View>
)
