import type { PropsWithChildren } from 'react'
import { View } from 'react-native'

/** A browser turns it by itself, also while the script is busy loading. */
export const Spinning = ({ children }: PropsWithChildren) => (
  <View className="animate-[spin_1600ms_linear_infinite_reverse] motion-reduce:animate-none">{children}</View>
)
