import { useEffect } from 'react'
import { View, type ViewProps } from 'react-native'
import { announce } from './announce'

/** What appears while the guest is elsewhere on the screen. Browsers read out an alert by themselves, phones only what they are told. */
export function Notice({ announcement, ...view }: ViewProps & { announcement: string }) {
  useEffect(() => announce(announcement), [announcement])
  return <View accessibilityRole="alert" {...view} />
}
