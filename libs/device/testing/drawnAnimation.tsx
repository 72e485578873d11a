import { useImperativeHandle } from 'react'
import { View } from 'react-native'
import type { DrawnAnimationProps } from '../src/drawnAnimation'
import { phone } from './phone'

export function DrawnAnimation({ ref }: DrawnAnimationProps) {
  useImperativeHandle(ref, () => ({
    play: () => void phone.drawn.push('play'),
    reset: () => void phone.drawn.push('reset'),
  }))
  return <View testID="animation" />
}
