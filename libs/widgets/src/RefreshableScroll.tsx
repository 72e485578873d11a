import { type PropsWithChildren, useState } from 'react'
import { Animated, Platform, RefreshControl, ScrollView, type ScrollViewProps, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { REVEAL_DISTANCE, RefreshIndicator } from './RefreshIndicator'

export type RefreshableScrollProps = PropsWithChildren<
  Omit<ScrollViewProps, 'refreshControl'> & {
    refreshing: boolean
    onRefresh: () => void
    /** colour of the refresh icon, which has a white background */
    colour: string
  }
>

/** How far iOS keeps the content pulled down while it refreshes. */
const HELD_DISTANCE = 60

/** A scroll view with pull to refresh. It has to start at the top of the screen: the indicator keeps clear of the status bar. */
export function RefreshableScroll({ refreshing, onRefresh, colour, onScroll, ...scroll }: RefreshableScrollProps) {
  const { top } = useSafeAreaInsets()
  const [offset] = useState(() => new Animated.Value(0))
  const refreshProps = { refreshing, onRefresh }
  if (Platform.OS === 'android')
    return (
      <ScrollView
        scrollEventThrottle={16}
        {...scroll}
        onScroll={onScroll}
        refreshControl={<RefreshControl {...refreshProps} colors={[colour]} progressViewOffset={top + 12} />}
      />
    )

  const pullDistance = offset.interpolate({ inputRange: [-HELD_DISTANCE, 0], outputRange: [REVEAL_DISTANCE, 0], extrapolate: 'clamp' })
  return (
    <View style={{ flex: 1 }}>
      <Animated.ScrollView
        scrollEventThrottle={16}
        {...scroll}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], { useNativeDriver: true, listener: onScroll })}
        // invisible, because `RefreshIndicator` replaces it: the iOS spinner is hard to see on images, and the content would cover it if it
        // were moved below the status bar
        refreshControl={<RefreshControl {...refreshProps} tintColor="transparent" />}
      />
      <RefreshIndicator pullDistance={pullDistance} top={top} refreshing={refreshing} colour={colour} />
    </View>
  )
}
