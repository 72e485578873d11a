import { useState } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, useWindowDimensions } from 'react-native'

/** Whether the picture at the top has gone from under what floats over it. */
export function useScrolledPastThreshold() {
  const { height } = useWindowDimensions()
  const [scrolledPastThreshold, setScrolled] = useState(false)
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => setScrolled(nativeEvent.contentOffset.y > 0.3 * height)
  return { scrolledPastThreshold, onScroll }
}
