import { Children, type PropsWithChildren, type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import { Animated, Platform, type ScrollView, View } from 'react-native'
import { hasNativeDriver } from './animateTo'
import { useMouseDrag } from './useMouseDrag'

type SnapRowProps = PropsWithChildren<{
  /** of one page; the row may show more than one at a time */
  pageWidth: number
  gap?: number
  /** free space before the first page and after the last */
  inset?: number
  /** told while the row moves, whenever another page is the nearest one; from 0 */
  onPage?: (page: number) => void
  /** how far the row has moved, for what moves with it; the same value at each drawing */
  offset?: Animated.Value
  testID?: string
  ref?: Ref<ScrollView | null>
}>

/** Pages side by side. The row comes to rest where a page begins. */
export function SnapRow({ pageWidth, gap = 0, inset = 0, onPage, offset, children, ref, ...props }: SnapRowProps) {
  const step = pageWidth + gap
  const last = Children.count(children) - 1

  const row = useRef<ScrollView>(null)
  useImperativeHandle(ref, () => row.current as ScrollView)
  useMouseDrag(row, step)

  // in a window that turns or is resized the pages move away from under the row
  const [page, setPage] = useState(0)
  const stay = useEffectEvent((newStep: number) => row.current?.scrollTo({ x: page * newStep, animated: false }))
  useEffect(() => stay(step), [step])

  const [ownOffset] = useState(() => new Animated.Value(0))
  const onScroll = Animated.event([{ nativeEvent: { contentOffset: { x: offset ?? ownOffset } } }], {
    useNativeDriver: hasNativeDriver,
    listener: ({ nativeEvent }: { nativeEvent: { contentOffset: { x: number } } }) => {
      const nearest = Math.min(last, Math.max(0, Math.round(nativeEvent.contentOffset.x / step)))
      setPage(nearest)
      onPage?.(nearest)
    },
  })

  return (
    <Animated.ScrollView
      {...props}
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      // a browser snaps by itself to where each child begins, a phone wants the distance
      {...(Platform.OS === 'web'
        ? { pagingEnabled: true, style: { scrollPaddingLeft: inset } as object }
        : { snapToInterval: step, decelerationRate: 'fast', disableIntervalMomentum: true })}
      scrollEventThrottle={16}
      onScroll={onScroll}
      contentContainerStyle={{ paddingHorizontal: inset }}
    >
      {Children.map(children, (child, index) => (
        <View style={{ width: pageWidth, marginRight: index < last ? gap : 0 }}>{child}</View>
      ))}
    </Animated.ScrollView>
  )
}
