import { useEffect } from 'react'
import { AccessibilityInfo, View, type ViewProps } from 'react-native'

/** What appears while the guest is elsewhere on the screen. Browsers read out an alert by themselves, phones only what they are told. */
export function Notice({ said, ...view }: ViewProps & { said: string }) {
  useEffect(() => AccessibilityInfo.announceForAccessibility(said), [said])
  return <View accessibilityRole="alert" {...view} />
}
