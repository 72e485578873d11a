import { useEffect } from 'react'
import { View, type ViewProps } from 'react-native'
import { announce } from './announce'

/** A message that appears while the focus is elsewhere. Browsers announce alerts automatically, phones need an explicit call. */
export function Notice({ announcement, ...view }: ViewProps & { announcement: string }) {
  useEffect(() => announce(announcement), [announcement])
  return <View accessibilityRole="alert" {...view} />
}
