import { useImperativeHandle } from 'react'
import { View } from 'react-native'
import type { LottieAnimationProps } from '../src/lottieAnimation'
import { phone } from './phone'

export function LottieAnimation({ ref }: LottieAnimationProps) {
  useImperativeHandle(ref, () => ({
    play: () => void phone.animationCalls.push('play'),
    reset: () => void phone.animationCalls.push('reset'),
  }))
  return <View testID="animation" />
}
