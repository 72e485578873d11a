import { useZuComponents } from '@core/brand/components'
import { useFirstColour } from '@core/brand/useLook'
import { selectPatrolActive, selectSelectedVenue } from '@core/state/content/venueSelection'
import { selectAppFeatures } from '@core/state/store/app'
import { hasFeature } from '@core/state/store/features'
import { retries } from '@core/state/store/retries'
import { useAppSelector } from '@core/state/store/store'
import { useFloatingTabBarBottomOffset } from '@core/ui/tabs/tabBarVisibility'
import { useOnFocus } from '@core/ui/useOnFocus'
import { useRefreshWhileFocused } from '@core/ui/useRefreshWhileFocused'
import { boxNone } from '@widgets/boxNone'
import { RefreshableScroll } from '@widgets/RefreshableScroll'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { HomeTitle } from './HomeTitle'
import { PatrolPill } from './PatrolPill'
import { useHomeScreenCardOrder } from './useHomeScreenCardOrder'
import { useRefreshHomeData } from './useRefreshHomeData'
import { useScrolledPastThreshold } from './useScrolledPastThreshold'

/** The first screen of a venue. */
export function HomeScreen() {
  const cards = useHomeScreenCardOrder()
  const { refreshing, onRefresh, refreshIfOld, refreshWhileFocused } = useRefreshHomeData()
  const { scrolledPastThreshold, onScroll } = useScrolledPastThreshold()
  const background = useFirstColour('colourBackground', '#ffffff')
  const accent = useFirstColour('colourPrimary', 'primary', '#111827')
  const isMessagingEnabled = hasFeature('EXPERIENCE', useAppSelector(selectAppFeatures))
  const hasPatrol = useAppSelector(selectPatrolActive)
  const venue = useAppSelector(selectSelectedVenue)
  const VenueSwitcher = useZuComponents('VenueSwitcher')
  const StoreCartFab = useZuComponents('StoreCartFab')
  const NotificationFab = useZuComponents('NotificationFab')
  const { top, bottom } = useSafeAreaInsets()
  const { bottomOffset } = useFloatingTabBarBottomOffset()

  useOnFocus(() => {
    // on return from another screen, retry at least the failed requests. On return to the app, the store does so itself
    if (!refreshIfOld()) retries.runAll()
  })
  useRefreshWhileFocused(refreshWhileFocused)

  return (
    <View className="flex-1" style={{ backgroundColor: background }}>
      <HomeTitle text={venue?.name} />
      <RefreshableScroll
        refreshing={refreshing}
        onRefresh={onRefresh}
        colour={accent ?? '#111827'}
        onScroll={onScroll}
        style={{ backgroundColor: background }}
        contentContainerStyle={{ flexGrow: 1, paddingBottom: Math.max(bottom, bottomOffset + 16) }}
      >
        {cards}
      </RefreshableScroll>
      <View className="absolute inset-x-0 top-0 z-30" style={boxNone}>
        {VenueSwitcher && <VenueSwitcher scrolledPastThreshold={scrolledPastThreshold} />}
      </View>
      {hasPatrol && <PatrolPill />}
      {StoreCartFab && (
        <StoreCartFab scrolledPastThreshold={scrolledPastThreshold} style={{ top: top + 4, right: isMessagingEnabled ? 60 : 16 }} />
      )}
      {isMessagingEnabled && NotificationFab && <NotificationFab scrolledPastThreshold={scrolledPastThreshold} style={{ top: top + 4 }} />}
    </View>
  )
}
