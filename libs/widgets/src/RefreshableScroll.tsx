import type { PropsWithChildren } from 'react'
import { RefreshControl, ScrollView, type ScrollViewProps } from 'react-native'

export type RefreshableScrollProps = PropsWithChildren<
  Omit<ScrollViewProps, 'refreshControl'> & {
    refreshing: boolean
    onRefresh: () => void
    /** of the sign that something is being loaded */
    colour: string
  }
>

/** A column that loads anew when it is pulled down. */
export const RefreshableScroll = ({ refreshing, onRefresh, colour, ...scroll }: RefreshableScrollProps) => (
  <ScrollView
    scrollEventThrottle={16}
    {...scroll}
    refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} tintColor={colour} colors={[colour]} />}
  />
)
