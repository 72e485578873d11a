import { useEffect, useRef } from 'react'
import { Platform, View, type ViewProps } from 'react-native'
import { announce } from './announce'

/**
 * Text that changes in place after a press elsewhere. Browsers and Android announce live regions automatically, iOS needs an explicit call.
 * For a message that was not there before, use `Notice`.
 */
export function LiveRegion({ announcement, ...view }: ViewProps & { announcement: string }) {
  const last = useRef(announcement)
  useEffect(() => {
    if (last.current === announcement) return
    last.current = announcement
    if (Platform.OS === 'ios') announce(announcement)
  }, [announcement])
  return <View accessibilityLiveRegion="polite" {...view} />
}
