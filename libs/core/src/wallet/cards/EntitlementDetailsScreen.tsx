/*
 * Shows the lanes from the route params in a vertical `SnapRow`, each with its own pager, and
 * looks up their records on every render so that changes in the store reach the open cards.
 * `useFlip` holds one animated value for all mounted lanes, but only the visible lane is told that
 * it is flipped. While a back is shown, vertical scrolling is locked and the other lanes get inert
 * props. Releasing either row, or pressing the toggle again, turns the card to its front.
 */
import { useZuComponents } from '@core/brand/components'
import { useAppSelector } from '@core/state/store/store'
import type { Routes } from '@core/ui/navigation/routes'
import { useTabBarVisibilityOnFocus } from '@core/ui/tabs/tabBarVisibility'
import { afterInteractions } from '@device/appState'
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { animateTo } from '@widgets/animateTo'
import { boxNone } from '@widgets/boxNone'
import { CircularBackButton } from '@widgets/CircularBackButton'
import { inertProps } from '@widgets/inertProps'
import { SnapRow } from '@widgets/SnapRow'
import { useReducedMotion } from '@widgets/useReducedMotion'
import { type ComponentProps, Fragment, useEffect, useRef, useState } from 'react'
import { Animated, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { selectAllEntitlements } from '../entitlement'
import { useMirvWalletEntitlements } from '../useMirvWalletEntitlements'
import type { WalletRecord } from '../walletRecord'
import type { EntitlementLanePager } from './EntitlementLanePager'
import { headerTop } from './headerTop'
import { flipDurationMs } from './LaneFooter'

/** Full-screen wallet cards. A lane has the records of one card in the list: swipe horizontally through it, and vertically to the next. */
export function EntitlementDetailsScreen() {
  const { params } = useRoute<RouteProp<Routes, 'EntitlementDetailsScreen'>>()
  const navigation = useNavigation()
  const { height } = useWindowDimensions()
  const { top } = useSafeAreaInsets()
  const EntitlementFlipToggle = useZuComponents('EntitlementFlipToggle')
  const records = useRecords()
  const { flip, flipped, flipTo, flipToFront } = useFlip()
  // `params.lane` is only the start; after that the row reports the lane whenever a scroll ends.
  const [lane, setLane] = useState(params.lane)
  // render only the pressed card at first, and its neighbours once the transition has ended
  const [renderedNeighbours, setRenderedNeighbours] = useState(0)
  // Runs once after mounting. Before it fires only the start lane passes the distance check below;
  // afterwards, with lane 2 visible, lanes 1 to 3 are mounted. The other lanes keep an empty
  // Fragment, so the row still has one child per lane.
  useEffect(() => afterInteractions(() => setRenderedNeighbours(1)), [])
  useTabBarVisibilityOnFocus({ hidden: true })

  // The first record decides about the toggle for the whole lane. If it is removed while the
  // screen is open, the toggle disappears.
  const firstRecord = records.get(params.lanes[lane]?.[0] ?? '')
  return (
    <View className="flex-1 bg-canvas">
      <View className="absolute inset-x-0 z-10 flex-row justify-between px-4" style={[boxNone, { top: headerTop(top) }]}>
        <CircularBackButton accessibilityLabel="Back" onPress={navigation.goBack} />
        {/* only tickets have details on the back */}
        {firstRecord?.entitlementType === 'Ticket' && EntitlementFlipToggle && (
          <EntitlementFlipToggle flipped={flipped} onPress={() => flipTo(!flipped)} />
        )}
      </View>
      <SnapRow
        isVertical
        pageWidth={height}
        initialPage={params.lane}
        isScrollDisabled={flipped}
        onRelease={flipToFront}
        onScrollEnd={setLane}
      >
        {params.lanes.map((ids, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the lanes never change
          <Fragment key={`lane-${index}`}>
            {Math.abs(index - lane) <= renderedNeighbours && (
              <View {...inertProps(flipped && index !== lane)}>
                <Lane
                  ids={ids}
                  records={records}
                  initialIndex={index === params.lane ? params.index : 0}
                  flip={flip}
                  flipped={flipped && index === lane}
                  onMomentumScrollBegin={flipToFront}
                />
              </View>
            )}
          </Fragment>
        ))}
      </SnapRow>
    </View>
  )
}

type LaneProps = Omit<ComponentProps<typeof EntitlementLanePager>, 'entitlements'> & { ids: string[]; records: Map<string, WalletRecord> }

/** Passes the current records to the pager; undefined for those that have been removed. */
function Lane({ ids, records, ...props }: LaneProps) {
  const EntitlementLanePager = useZuComponents('EntitlementLanePager')
  // `map` keeps a place for each id, so the positions do not shift: if the second of three passes
  // is removed, the third is still "3 of 3".
  return EntitlementLanePager && <EntitlementLanePager entitlements={ids.map((id) => records.get(id))} {...props} />
}

/** Current records by id. They may change or disappear while the screen is open. */
function useRecords(): Map<string, WalletRecord> {
  const stored = useAppSelector(selectAllEntitlements)
  const entitlements = useMirvWalletEntitlements()
  // Later entries win in a `Map`, so if an id occurs in both lists, the stored record replaces the
  // one from `useMirvWalletEntitlements`.
  return new Map([...entitlements, ...stored].map((record) => [record.id, record]))
}

function useFlip() {
  const isReduced = useReducedMotion()
  // The initialiser creates the value once and keeps it across renders. There is no setter,
  // because animations change the value itself.
  const [flip] = useState(() => new Animated.Value(0))
  const [flipped, setFlipped] = useState(false)
  // Kept next to the state because `flipTo` can be called again before the next render, when
  // `flipped` still has its old value. The ref changes at once, so a repeated call for the same
  // side returns early and does not restart the animation.
  const isBackShown = useRef(false)

  function flipTo(showsBack: boolean) {
    if (isBackShown.current === showsBack) return
    isBackShown.current = showsBack
    setFlipped(showsBack)
    // With reduced motion the duration is 0, so the value still ends at 0 or 1 but without a
    // visible turn.
    animateTo(flip, showsBack ? 1 : 0, isReduced ? 0 : flipDurationMs).start()
  }
  return { flip, flipped, flipTo, flipToFront: () => flipTo(false) }
}
