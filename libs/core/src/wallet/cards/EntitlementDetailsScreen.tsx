import { useZuComponents } from '@core/brand/components'
import { useAppSelector } from '@core/state/store/store'
import { useTabBarVisibilityOnFocus } from '@core/ui/tabs/tabBarVisibility'
import type { Routes } from '@core/ui/ways/routes'
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { animateTo } from '@widgets/animateTo'
import { CircularBackButton } from '@widgets/CircularBackButton'
import { letThrough } from '@widgets/letThrough'
import { outOfReach } from '@widgets/outOfReach'
import { SnapRow } from '@widgets/SnapRow'
import { useReducedMotion } from '@widgets/useReducedMotion'
import { useState } from 'react'
import { Animated, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { selectEntitlementEntities } from '../entitlement'
import { useMirvWalletEntitlements } from '../useMirvWalletEntitlements'
import type { WalletRecord } from '../walletRecord'
import { headerTop } from './headerTop'
import { turnMs } from './LaneFooter'

/** The cards of the wallet, each over the whole screen: down to the next one, sideways through a stack. */
export function EntitlementDetailsScreen() {
  const { params } = useRoute<RouteProp<Routes, 'EntitlementDetailsScreen'>>()
  const navigation = useNavigation()
  const { height } = useWindowDimensions()
  const { top } = useSafeAreaInsets()
  const EntitlementLanePager = useZuComponents('EntitlementLanePager')
  const EntitlementFlipToggle = useZuComponents('EntitlementFlipToggle')
  const recordOf = useRecords()
  const { flip, flipped, turnTo } = useFlip()
  const [lane, setLane] = useState(params.lane)
  useTabBarVisibilityOnFocus({ hidden: true })

  const first = recordOf(params.lanes[lane]?.[0])
  const turnBack = () => turnTo(false)
  return (
    <View className="flex-1 bg-canvas">
      <SnapRow isUpright pageWidth={height} initialPage={params.lane} isStill={flipped} onGlide={turnBack} onRest={setLane}>
        {params.lanes.map((ids, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the lanes stay as they are
          <View key={`lane-${index}`} {...outOfReach(flipped && index !== lane)} style={{ height }}>
            {EntitlementLanePager && Math.abs(index - lane) <= 1 && (
              <EntitlementLanePager
                entitlements={ids.map(recordOf)}
                initialIndex={index === params.lane ? params.index : 0}
                flip={flip}
                flipped={flipped && index === lane}
                onMomentumScrollBegin={turnBack}
              />
            )}
          </View>
        ))}
      </SnapRow>
      <View className="absolute inset-x-0 flex-row justify-between px-4" style={[letThrough, { top: headerTop(top) }]}>
        <CircularBackButton accessibilityLabel="Back" onPress={navigation.goBack} />
        {/* what the virtual queue holds has all of it on the front */}
        {first?.entitlementType === 'Ticket' && EntitlementFlipToggle && (
          <EntitlementFlipToggle flipped={flipped} onPress={() => turnTo(!flipped)} />
        )}
      </View>
    </View>
  )
}

/** Records change while they are on show, and may go. */
function useRecords() {
  const entities = useAppSelector(selectEntitlementEntities)
  const rows = useMirvWalletEntitlements()
  return (id = ''): WalletRecord | undefined => entities[id] ?? rows.find((row) => row.id === id)
}

function useFlip() {
  const isReduced = useReducedMotion()
  const [flip] = useState(() => new Animated.Value(0))
  const [flipped, setFlipped] = useState(false)

  function turnTo(isBack: boolean) {
    if (isBack === flipped) return
    setFlipped(isBack)
    animateTo(flip, isBack ? 1 : 0, isReduced ? 0 : turnMs).start()
  }
  return { flip, flipped, turnTo }
}
