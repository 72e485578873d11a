import { useUserLocation } from '@core/location/useUserLocation'
import { selectAllEvents } from '@core/points/event'
import { navigateToEventsList, navigateToNestedScreen, navigateToPoiDetail } from '@core/points/navigation'
import { selectPoiLastFetched, selectPois } from '@core/points/poi'
import type { PoiRecord } from '@core/points/poiRecord'
import { useFreshPoints } from '@core/points/useFreshPoints'
import { useTandriAttractions } from '@core/queue/useTandriAttraction'
import { selectSelectedVenue } from '@core/state/content/venueSelection'
import { useInternetAvailability } from '@core/state/session/useInternetAvailability'
import { useAppSelector } from '@core/state/store/store'
import { LoadingState } from '@core/ui/LoadingState'
import type { Routes } from '@core/ui/navigation/routes'
import { OfflineState } from '@core/ui/OfflineState'
import { useFloatingTabBarBottomOffset } from '@core/ui/tabs/tabBarVisibility'
import { ZuText } from '@core/ui/ZuText'
import { useNow } from '@events/times/now'
import { getEventsForPoi, indexEventsByPoi, PoiListCmp, PoiPopup, resolvePoiStatus, type TipboardConfig, type TipboardPoi } from '@guide'
import { type NavigationProp, type RouteProp, useIsFocused, useNavigation, useNavigationState, useRoute } from '@react-navigation/native'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { toTipboardEvent } from './toTipboardEvent'
import { toTipboardPoi } from './toTipboardPoi'
import { usePoiPopup } from './usePoiPopup'
import { useGuideLook } from './useTipboardTheme'
import { useVenueMode } from './useVenueMode'

const text = { component: 'Tipboard', element: 'notice' }

/** The park guide: all points of the venue, with their wait times and next shows. */
export function TipboardNativeScreen() {
  useFreshPoints({ always: true })
  const config = useAppSelector(selectSelectedVenue)?.tipboard
  const pois = useAppSelector(selectPois)
  const { isConnected } = useInternetAvailability()

  if (!config) {
    return (
      <View className="flex-1 items-center justify-center bg-white p-6">
        <ZuText {...text} textId="TipboardNotConfigured" />
      </View>
    )
  }
  if (pois) return <Guide config={config} records={pois} />
  return (
    <View className="flex-1 justify-center bg-canvas">
      {isConnected === false ? (
        <View className="p-4">
          <OfflineState text={{ ...text, textId: 'DataUnavailable' }} />
        </View>
      ) : (
        <LoadingState text={{ ...text, textId: 'TipboardLoading' }} />
      )}
    </View>
  )
}

/** Whether another screen covers the guide. The shop of the virtual queue does not: it is a sheet, with the guide visible behind it. */
const useIsCovered = () => useNavigationState(({ routes, index }) => index > 0 && routes[index]?.name !== 'FastTrackStoreScreen')

const openWebcams = () => navigateToNestedScreen({ tab: 'Home', screen: 'WebcamsScreen' })

function Guide({ config, records }: { config: TipboardConfig; records: PoiRecord[] }) {
  const { params } = useRoute<RouteProp<Routes, 'TipboardScreen'>>()
  const { setParams } = useNavigation<NavigationProp<Routes, 'TipboardScreen'>>()
  const venueId = useAppSelector(selectSelectedVenue)?.venueId
  const lastUpdated = useAppSelector(selectPoiLastFetched)
  const events = useAppSelector(selectAllEvents).map(toTipboardEvent)
  const attractions = useTandriAttractions()?.items.map(({ data }) => data) ?? []
  const pois = records.filter(({ id }) => id).map(toTipboardPoi(attractions))
  const { coords } = useUserLocation()
  const now = useNow()
  const venueMode = useVenueMode()
  const { colours, textStyles, text } = useGuideLook()
  const { top } = useSafeAreaInsets()
  const { bottomOffset } = useFloatingTabBarBottomOffset()
  const isCovered = useIsCovered()
  const isAway = !useIsFocused()
  const { poi, select, handlers } = usePoiPopup(pois, isAway)
  const { waitTimes, showVenueMap } = config.features ?? {}

  function openPopup(selected: TipboardPoi) {
    select(selected)
    // clear the link's param, so that the same link works again
    if (params?.poiId) setParams({ poiId: undefined })
  }

  return (
    <View className="flex-1" style={{ paddingTop: top, backgroundColor: colours.canvas }}>
      <PoiListCmp
        pois={pois}
        events={events}
        config={config}
        colours={colours}
        textStyles={textStyles}
        lastUpdated={lastUpdated}
        bottomInset={bottomOffset}
        isCovered={isCovered}
        isAway={isAway}
        hideHero
        venueMode={venueMode}
        userLocation={coords && { lat: coords.latitude, lon: coords.longitude }}
        venueId={venueId}
        categoryIdsOverride={params?.categoryId ? [params.categoryId] : undefined}
        initialPoiId={params?.poiId}
        initialSortOrder={params?.sortKey}
        onPoiPress={openPopup}
        onOpenVenueMap={() => navigateToPoiDetail('')}
        onOpenEventsList={navigateToEventsList}
        onOpenWebcams={openWebcams}
      />
      <PoiPopup
        {...handlers}
        poi={poi}
        visible={Boolean(poi)}
        events={poi && getEventsForPoi(poi.id, indexEventsByPoi(events), now)}
        status={poi && resolvePoiStatus(poi, { colorIntervals: waitTimes?.colorIntervals })}
        colours={colours}
        text={text}
        showVenueMap={showVenueMap !== false}
        venueMode={venueMode}
        waitTimesVisibility={waitTimes?.visibility}
      />
    </View>
  )
}
