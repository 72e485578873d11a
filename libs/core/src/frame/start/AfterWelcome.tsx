import { selectHasOnboarded } from '@core/state/session/permissions'
import { useAppSelector } from '@core/state/store/store'
import { type PropsWithChildren, useEffect, useState } from 'react'
import { View } from 'react-native'

/** In ms. */
const doublePressMs = 300

/** The parks come at once, right under the finger: the second of two quick presses would open one. */
export function AfterWelcome({ children }: PropsWithChildren) {
  const hasOnboarded = useAppSelector(selectHasOnboarded)
  const [mayPress, setMayPress] = useState(hasOnboarded)
  useEffect(() => {
    const timer = setTimeout(() => setMayPress(hasOnboarded), doublePressMs)
    return () => clearTimeout(timer)
  }, [hasOnboarded])
  return <View style={{ flex: 1, pointerEvents: hasOnboarded && !mayPress ? 'none' : 'auto' }}>{children}</View>
}
