import { InfoScreenElement } from '@core/info/InfoScreenElement'
import { refreshActiveGeofencesFromCurrentLocation } from '@core/location/activeGeofences'
import { selectVenueId } from '@core/state/content/venueSelection'
import { useAppStore } from '@core/state/store/store'
import { useNowEachSecond } from '@core/state/time/useNowEachSecond'
import { useFloatingTabBarBottomOffset } from '@core/ui/tabs/tabBarVisibility'
import { useOnFocus } from '@core/ui/useOnFocus'
import { ZuText } from '@core/ui/ZuText'
import { type Network, onNetwork } from '@device/network'
import { useEffect, useState, useSyncExternalStore } from 'react'
import { ScrollView, View } from 'react-native'
import { type Geofences, hiddenSettings, NO_VENUE, shortCommitHash } from './hiddenSettings'

const white = '#FFFFFF'

/** Diagnostic information and actions for support. */
export function HiddenSettingScreen() {
  const { subscribe, getState, dispatch } = useAppStore()
  const state = useSyncExternalStore(subscribe, getState)
  const now = useNowEachSecond()
  const geofences = useGeofences()
  const [network, setNetwork] = useState<Network>()
  useEffect(() => onNetwork(setNetwork), [])
  const { bottomOffset } = useFloatingTabBarBottomOffset()

  const time = `${new Date(now).toISOString().replace('T', ' ').slice(0, 19)} UTC`
  return (
    <View className="flex-1 bg-canvas">
      <View className="flex-row justify-between gap-2 px-4 py-3" style={{ backgroundColor: white }}>
        {[time, shortCommitHash(state), selectVenueId(state) ?? NO_VENUE].map((text) => (
          <ZuText key={text} component="InfoScreen" element="infoText" text={text} on={white} />
        ))}
      </View>
      <ScrollView contentContainerStyle={{ paddingBottom: bottomOffset + 16 }}>
        {hiddenSettings({ state, dispatch, geofences, network }).map((setting, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: labels change and can repeat, and the rows have no state
          <InfoScreenElement key={index} {...setting} />
        ))}
      </ScrollView>
    </View>
  )
}

/**
 * Selects and registers the geofences again each time the screen gets focus. Returns the selected ones and those that contain the device;
 * undefined until known.
 */
function useGeofences() {
  const [geofences, setGeofences] = useState<Geofences>()
  useOnFocus(() => {
    refreshActiveGeofencesFromCurrentLocation().then(setGeofences, () => {})
  })
  return geofences
}
