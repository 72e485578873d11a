import { navigateToPoiDetail } from '@core/points/navigation'
import { selectWebcamPois } from '@core/points/poi'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { useTabBarVisibilityOnFocus } from '@core/ui/tabs/tabBarVisibility'
import { fetchVenueMapAsync, selectVenueMapOverlay } from '@core/venues/venue'
import { selectWebcamPoiOrder, selectWebcamTheme } from '@core/venues/venueDetails'
import { useNavigation } from '@react-navigation/native'
import { StatusBar } from 'expo-status-bar'
import { useEffect } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { isDark } from './readableColours'
import { WebcamListCmp } from './WebcamListCmp'

/** All webcams of the venue. */
export function WebcamsNativeScreen() {
  const dispatch = useAppDispatcher()
  const navigation = useNavigation()
  const { top } = useSafeAreaInsets()
  const colours = useAppSelector(selectWebcamTheme)
  const overlay = useAppSelector(selectVenueMapOverlay)
  useTabBarVisibilityOnFocus({ hidden: true })

  useEffect(() => {
    if (!overlay) dispatch(fetchVenueMapAsync())
  }, [dispatch, overlay])

  return (
    <View className="flex-1" style={{ backgroundColor: colours.headerBg, paddingTop: top }}>
      <StatusBar style={isDark(colours.headerBg) ? 'light' : 'dark'} />
      <WebcamListCmp
        pois={useAppSelector(selectWebcamPois)}
        config={{ poiOrder: useAppSelector(selectWebcamPoiOrder) }}
        colours={colours}
        showEscape
        onEscapePress={navigation.goBack}
        onOpenInMap={(poiId) => {
          navigation.goBack()
          navigateToPoiDetail(poiId)
        }}
        venueOverlay={overlay}
      />
    </View>
  )
}
