import { useState } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, useWindowDimensions } from 'react-native'

/** Whether the guest has scrolled by 30% of the window height, so that cards may be under the floating buttons. */
export function useScrolledPastThreshold() {
  const { height } = useWindowDimensions()
  const [scrolledPastThreshold, setScrolled] = useState(false)
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => setScrolled(nativeEvent.contentOffset.y > 0.3 * height)
  return { scrolledPastThreshold, onScroll }
}
