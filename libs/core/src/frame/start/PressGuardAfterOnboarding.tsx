import { selectHasOnboarded } from '@core/state/session/permissions'
import { useAppSelector } from '@core/state/store/store'
import { type PropsWithChildren, useEffect, useState } from 'react'
import { View } from 'react-native'

const doublePressMs = 300

/** Ignores presses for a moment after onboarding: the venues appear immediately, and the second of two quick presses would open one. */
export function PressGuardAfterOnboarding({ children }: PropsWithChildren) {
  const hasOnboarded = useAppSelector(selectHasOnboarded)
  const [mayPress, setMayPress] = useState(hasOnboarded)
  useEffect(() => {
    const timer = setTimeout(() => setMayPress(hasOnboarded), doublePressMs)
    return () => clearTimeout(timer)
  }, [hasOnboarded])
  return <View style={{ flex: 1, pointerEvents: hasOnboarded && !mayPress ? 'none' : 'auto' }}>{children}</View>
}
