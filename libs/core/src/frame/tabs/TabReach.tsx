import { useIsFocused } from '@react-navigation/native'
import { AfterPaint } from '@widgets/AfterPaint'
import { outOfReach } from '@widgets/outOfReach'
import type { PropsWithChildren } from 'react'
import { View } from 'react-native'
import { useClearOfBar } from './useClearOfBar'

/** A browser still draws the tabs that are not in front, and the keyboard would step through them. */
export const TabReach = ({ children }: PropsWithChildren) => (
  <View {...outOfReach(!useIsFocused())} {...useClearOfBar()} className="flex-1">
    <AfterPaint>{children}</AfterPaint>
  </View>
)
