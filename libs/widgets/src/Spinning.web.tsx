import type { PropsWithChildren } from 'react'
import { View } from 'react-native'

/** A CSS animation keeps running while JavaScript is busy loading. */
export const Spinning = ({ children }: PropsWithChildren) => (
  <View className="animate-[spin_1600ms_linear_infinite_reverse] motion-reduce:animate-none">{children}</View>
)
