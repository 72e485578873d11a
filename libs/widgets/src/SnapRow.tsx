import {
  Children,
  type PropsWithChildren,
  type ReactElement,
  type Ref,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, Platform, type ScrollView, StyleSheet, View } from 'react-native'
import { hasNativeDriver } from './animateTo'
import { useMouseDrag } from './useMouseDrag'
import { useScrollEnd } from './useScrollEnd'

type SnapRowProps = PropsWithChildren<{
  /** of one page in the row's direction; the row may show more than one at a time */
  pageWidth: number
  gap?: number
  /** free space before the first page and after the last */
  inset?: number
  /** from top to bottom; `pageWidth` is then a page's height */
  isUpright?: boolean
  initialPage?: number
  isStill?: boolean
  /** told while the row moves, whenever another page is the nearest one; from 0 */
  onPage?: (page: number) => void
  /** the row is let go, and glides on */
  onGlide?: () => void
  /** the row has come to rest there */
  onRest?: (page: number) => void
  /** how far the row has moved, for what moves with it; the same value at each drawing */
  offset?: Animated.Value
  testID?: string
  ref?: Ref<ScrollView | null>
}>

type Scrolled = NativeSyntheticEvent<NativeScrollEvent>

/** Pages side by side. The row comes to rest where a page begins. */
export function SnapRow({
  pageWidth,
  gap = 0,
  inset = 0,
  isUpright = false,
  initialPage = 0,
  isStill = false,
  onPage,
  onGlide,
  onRest,
  offset,
  children,
  ref,
  ...props
}: SnapRowProps) {
  const axis = isUpright ? 'y' : 'x'
  const step = pageWidth + gap
  const last = Children.count(children) - 1

  const row = useRef<ScrollView>(null)
  useImperativeHandle(ref, () => row.current as ScrollView)
  useMouseDrag(row, step, axis)

  // in a window that turns or is resized the pages move away from under the row
  const [page, setPage] = useState(initialPage)
  const stay = useEffectEvent((newStep: number) => page > 0 && row.current?.scrollTo({ [axis]: page * newStep, animated: false }))
  useLayoutEffect(() => void stay(step), [step])
  // a browser holds on to the page in sight: one that comes to stand before the first would remain hidden
  const firstKey = (Children.toArray(children)[0] as ReactElement | undefined)?.key
  const firstBefore = useRef(firstKey)
  const begin = useEffectEvent(() => page === 0 && row.current?.scrollTo({ [axis]: 0, animated: false }))
  useLayoutEffect(() => {
    // not for a new row: it stands at its beginning, and to scroll there a browser would first lay out the whole screen
    if (firstBefore.current !== firstKey) begin()
    firstBefore.current = firstKey
  }, [firstKey])

  const nearest = ({ nativeEvent }: Scrolled) => Math.min(last, Math.max(0, Math.round(nativeEvent.contentOffset[axis] / step)))
  const rest = useScrollEnd({ onGlide, onRest: (event: Scrolled) => onRest?.(nearest(event)) })

  const [ownOffset] = useState(() => new Animated.Value(0))
  const onScroll = Animated.event([{ nativeEvent: { contentOffset: { [axis]: offset ?? ownOffset } } }], {
    useNativeDriver: hasNativeDriver,
    listener: (event: Scrolled) => {
      const now = nearest(event)
      setPage(now)
      onPage?.(now)
      rest.onScroll?.(event)
    },
  })

  const ends = isUpright ? { paddingVertical: inset } : { paddingHorizontal: inset }
  return (
    <Animated.ScrollView
      {...props}
      ref={row}
      horizontal={!isUpright}
      scrollEnabled={!isStill}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      {...(Platform.OS === 'web'
        ? {
            style: [
              isUpright ? snapping.column : snapping.row,
              (isUpright ? { scrollPaddingTop: inset } : { scrollPaddingLeft: inset }) as object,
            ],
          }
        : {
            snapToInterval: step,
            decelerationRate: 'fast',
            disableIntervalMomentum: true,
            contentOffset: { x: 0, y: 0, [axis]: initialPage * step },
          })}
      scrollEventThrottle={16}
      onMomentumScrollBegin={rest.onMomentumScrollBegin}
      onMomentumScrollEnd={rest.onMomentumScrollEnd}
      onScroll={onScroll}
      contentContainerStyle={ends}
    >
      {Children.map(children, (child, index) => (
        <Page isUpright={isUpright} size={pageWidth} space={index < last ? gap : 0}>
          {child}
        </Page>
      ))}
    </Animated.ScrollView>
  )
}

type PageProps = PropsWithChildren<{ isUpright: boolean; size: number; space: number }>

/** A component of its own: a row may have hundreds of them, and only those that change are drawn again. */
const Page = ({ isUpright, size, space, children }: PageProps) => (
  <View style={[snapping.page, isUpright ? { height: size, marginBottom: space } : { width: size, marginRight: space }]}>{children}</View>
)

// a browser snaps by itself to where each page begins, a phone wants the distance
const snapping = StyleSheet.create({
  row: Platform.OS === 'web' ? ({ scrollSnapType: 'x mandatory' } as object) : {},
  column: Platform.OS === 'web' ? ({ scrollSnapType: 'y mandatory' } as object) : {},
  page: Platform.OS === 'web' ? ({ scrollSnapAlign: 'start' } as object) : {},
})
