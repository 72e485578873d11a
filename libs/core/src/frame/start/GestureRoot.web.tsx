import type { PropsWithChildren } from 'react'
import { View } from 'react-native'

/** A browser's gestures need no root, and the kit is larger than all that the first screen loads: it comes with the first screen that drags. */
export const GestureRoot = ({ children }: PropsWithChildren) => <View style={{ flex: 1 }}>{children}</View>
