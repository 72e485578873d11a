import { selectVenueLocation } from '@core/state/content/venueSelection'
import { selectHasOnboarded } from '@core/state/session/permissions'
import { describeFailure } from '@core/state/store/describeFailure'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { Colours } from '@core/ui/tabs/tabBarColours'
import { reporters } from '@device/reports'
import { Loader } from '@widgets/Loader'
import { useEffect } from 'react'
import { Text, View } from 'react-native'
import {
  initializeVevEdeduSdk,
  selectVevEdeduSdkError,
  selectVevEdeduSdkState,
  selectVevEdeduTrackingConfig,
  setTrackingStateVevEdedu,
} from './vevEdedu'
import { Map as TrailMap, type VevEdeduMapProps } from './vevEdeduSdkGuard'

/** The tracking SDK's map, shown once the guest is signed in to the SDK. */
export function VevEdeduMapScreen() {
  const dispatch = useAppDispatcher()
  const isReady = useAppSelector(selectVevEdeduSdkState) === 'INITIALIZED'
  const sdkError = useAppSelector(selectVevEdeduSdkError)
  const doneOnboarding = useAppSelector(selectHasOnboarded)
  useEffect(() => {
    if (!isReady && !sdkError) dispatch(initializeVevEdeduSdk({ doneOnboarding }))
  }, [dispatch, isReady, sdkError, doneOnboarding])

  if (isReady) return <VevEdeduMap />
  return (
    <View className="flex-1 items-center justify-center bg-white px-6">
      {sdkError ? <Text className="text-[16px] text-[#374151]">{sdkError}</Text> : <Loader colour={Colours.colourPrimary} />}
    </View>
  )
}

function VevEdeduMap() {
  const dispatch = useAppDispatcher()
  const tracking = useAppSelector(selectVevEdeduTrackingConfig)
  const centerCoordinate = useAppSelector(selectVenueLocation)
  const callbacks: VevEdeduMapProps['callbacks'] = {
    onMapReady: () => console.log('map ready'),
    onAuthenticationError: (error) => console.error('failed to log in ', describeFailure(error)),
    onAuthenticationSuccess: () => console.log('[VevEdedu] logged in successfully'),
    onRecordingStart: () => {
      console.log('[VevEdedu] Recording Start pressed')
      dispatch(setTrackingStateVevEdedu(true))
    },
    onRecordingStop: () => {
      console.log('[VevEdedu] Recording Stop pressed')
      dispatch(setTrackingStateVevEdedu(false))
    },
    onRealtimeError: (error) => console.error('[VevEdedu]: RT Error:', describeFailure(error)),
    onLocationError: (error) => console.error('[VevEdedu]: Location Error:', describeFailure(error)),
    onLocationData: () => console.log('[VevEdedu]: location data'),
    onError: (error, context = 'VevEdedu') => reporters().crashes?.record(error, context),
    onRegionChange: (feature) => console.log('map now onto feature ', feature?.id),
  }
  return (
    <View className="flex-1 bg-white">
      <TrailMap
        tracking={tracking}
        zoomLevel={14}
        centerCoordinate={centerCoordinate}
        showUserLocation
        terrainEnabled
        terrainExaggeration={2}
        callbacks={callbacks}
      />
    </View>
  )
}
