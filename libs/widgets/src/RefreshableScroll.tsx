import { type PropsWithChildren, useState } from 'react'
import { Animated, Platform, RefreshControl, ScrollView, type ScrollViewProps, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { REVEAL_DISTANCE, RefreshIndicator } from './RefreshIndicator'

export type RefreshableScrollProps = PropsWithChildren<
  Omit<ScrollViewProps, 'refreshControl'> & {
    refreshing: boolean
    onRefresh: () => void
    /** of the sign that something is being loaded, which stands on white */
    colour: string
  }
>

/** How far an iPhone holds the column down while it loads. */
const HELD = 60

/** A column that loads anew when it is pulled down. It fills the screen: the sign of it stands below the clock and a title. */
export function RefreshableScroll({ refreshing, onRefresh, colour, onScroll, ...scroll }: RefreshableScrollProps) {
  const { top } = useSafeAreaInsets()
  const [offset] = useState(() => new Animated.Value(0))
  const pull = { refreshing, onRefresh }
  if (Platform.OS === 'android')
    return (
      <ScrollView
        scrollEventThrottle={16}
        {...scroll}
        onScroll={onScroll}
        refreshControl={<RefreshControl {...pull} colors={[colour]} progressViewOffset={top + 12} />}
      />
    )

  const way = offset.interpolate({ inputRange: [-HELD, 0], outputRange: [REVEAL_DISTANCE, 0], extrapolate: 'clamp' })
  return (
    <View style={{ flex: 1 }}>
      <Animated.ScrollView
        scrollEventThrottle={16}
        {...scroll}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], { useNativeDriver: true, listener: onScroll })}
        // `RefreshIndicator` stands in for the iPhone's own wheel, which is lost on pictures and, below the status bar, under the column
        refreshControl={<RefreshControl {...pull} tintColor="transparent" />}
      />
      <RefreshIndicator way={way} top={top} refreshing={refreshing} colour={colour} />
    </View>
  )
}
