import { useZuComponents } from '@core/brand/components'
import { useZuActivePalette } from '@core/brand/palettes'
import { useResolveText } from '@core/brand/texts'
import { selectAvailableVenues } from '@core/state/content/venueSelection'
import { selectAppFeatures } from '@core/state/store/app'
import { hasFeature } from '@core/state/store/features'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { refreshVenueDistancesAsync, selectGeofenceData } from '@core/venues/venue'
import { useNavigation } from '@react-navigation/native'
import { useIsPainted } from '@widgets/AfterPaint'
import { RefreshableScroll } from '@widgets/RefreshableScroll'
import { useEffect } from 'react'
import { View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { HomeTitle } from './HomeTitle'
import { useHomeScreenCardOrder } from './useHomeScreenCardOrder'
import { useRefreshHomeData } from './useRefreshHomeData'
import { useScrolledPastThreshold } from './useScrolledPastThreshold'
import { useStableOrder } from './useStableOrder'

/** For buttons that are positioned absolutely by default. */
const inRowStyle: ViewStyle = { position: 'relative', top: 0, right: 0 }

/** How many cards fit on a phone's screen. The first render has only these; the others follow right after it. */
const initialCardCount = 6

/** The brand-level home screen, where the guest chooses a venue. */
export function BrandVenueSelector() {
  const navigation = useNavigation()
  const isBrandLevel = true
  const { cards, resetOrder } = useStableOrder(useHomeScreenCardOrder(isBrandLevel))
  const isPainted = useIsPainted()
  const { refreshing, onRefresh } = useRefreshHomeData()
  const { scrolledPastThreshold, onScroll } = useScrolledPastThreshold()
  const resolveText = useResolveText()
  const { primary } = useZuActivePalette()
  const { top, bottom } = useSafeAreaInsets()
  const isMessagingEnabled = hasFeature('EXPERIENCE', useAppSelector(selectAppFeatures))
  const StoreCartFab = useZuComponents('StoreCartFab')
  const ProfileFab = useZuComponents('ProfileFab')
  const NotificationFab = useZuComponents('NotificationFab')
  useRefreshVenueDistances()

  return (
    <View className="flex-1" style={{ backgroundColor: primary }}>
      <HomeTitle text={resolveText('venueMenuTitle')} />
      <RefreshableScroll
        testID="brand-venue-selector-scroll-view"
        refreshing={refreshing}
        onRefresh={() => {
          resetOrder()
          onRefresh()
        }}
        colour={primary}
        onScroll={onScroll}
        style={{ backgroundColor: primary }}
        contentContainerStyle={{ flexGrow: 1, paddingBottom: bottom }}
      >
        {isPainted ? cards : cards.slice(0, initialCardCount)}
      </RefreshableScroll>
      <View className="absolute right-4 z-[31] flex-row items-center gap-1" style={{ top: top + 8 }}>
        {isPainted && StoreCartFab && <StoreCartFab scrolledPastThreshold={scrolledPastThreshold} style={inRowStyle} />}
        {isPainted && ProfileFab && (
          <ProfileFab scrolledPastThreshold={scrolledPastThreshold} onPress={() => navigation.navigate('ProfileStack')} />
        )}
        {isPainted && isMessagingEnabled && NotificationFab && (
          <NotificationFab
            scrolledPastThreshold={scrolledPastThreshold}
            style={inRowStyle}
            onPress={() => navigation.navigate('MessagingScreen')}
          />
        )}
      </View>
    </View>
  )
}

/** Updates the distances when the venues or their geofences change. */
function useRefreshVenueDistances() {
  const dispatch = useAppDispatcher()
  const geofences = useAppSelector(selectGeofenceData)
  const venues = useAppSelector(selectAvailableVenues)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the distances depend on these
  useEffect(() => {
    dispatch(refreshVenueDistancesAsync())
  }, [dispatch, geofences, venues])
}
