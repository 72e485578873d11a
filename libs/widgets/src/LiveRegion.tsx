import { useEffect, useRef } from 'react'
import { Platform, View, type ViewProps } from 'react-native'
import { announce } from './announce'

/**
 * Words that change where they stand, at a press elsewhere. Browsers and Android read them out by themselves, an iPhone only what it is
 * told. What appears is a `Notice`.
 */
export function LiveRegion({ said, ...view }: ViewProps & { said: string }) {
  const last = useRef(said)
  useEffect(() => {
    if (last.current === said) return
    last.current = said
    if (Platform.OS === 'ios') announce(said)
  }, [said])
  return <View accessibilityLiveRegion="polite" {...view} />
}
