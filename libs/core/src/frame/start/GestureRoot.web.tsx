import type { PropsWithChildren } from 'react'
import { View } from 'react-native'

/** Browsers need no gesture root. Without it, the large gesture library loads with the first screen that uses it, not at start. */
export const GestureRoot = ({ children }: PropsWithChildren) => <View style={{ flex: 1 }}>{children}</View>
