import { Children, type PropsWithChildren, type Ref } from 'react'
import { Platform, ScrollView, View } from 'react-native'

type SnapRowProps = PropsWithChildren<{
  /** of one page; the row may show more than one at a time */
  pageWidth: number
  gap?: number
  /** free space before the first page and after the last */
  inset?: number
  /** told while the row moves, whenever another page is the nearest one; from 0 */
  onPage?: (page: number) => void
  testID?: string
  ref?: Ref<ScrollView>
}>

/** Pages side by side. The row comes to rest where a page begins. */
export function SnapRow({ pageWidth, gap = 0, inset = 0, onPage, children, ...props }: SnapRowProps) {
  const step = pageWidth + gap
  const last = Children.count(children) - 1
  return (
    <ScrollView
      {...props}
      horizontal
      showsHorizontalScrollIndicator={false}
      // a browser snaps by itself to where each child begins, a phone wants the distance
      {...(Platform.OS === 'web'
        ? { pagingEnabled: true, style: { scrollPaddingLeft: inset } as object }
        : { snapToInterval: step, decelerationRate: 'fast', disableIntervalMomentum: true })}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent: { contentOffset } }) => onPage?.(Math.min(last, Math.max(0, Math.round(contentOffset.x / step))))}
      contentContainerStyle={{ paddingHorizontal: inset }}
    >
      {Children.map(children, (page, index) => (
        <View style={{ width: pageWidth, marginRight: index < last ? gap : 0 }}>{page}</View>
      ))}
    </ScrollView>
  )
}
