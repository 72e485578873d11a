import { useEffect, useRef } from 'react'
import { Platform, View, type ViewProps } from 'react-native'
import { announce } from './announce'

/**
 * Words that change where they stand, at a press elsewhere. Browsers and Android read them out by themselves, an iPhone only what it is
 * told. What appears is a `Notice`.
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
