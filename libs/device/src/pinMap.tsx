import { useState } from 'react'
import { type ImageSourcePropType, Platform, StyleSheet } from 'react-native'
import MapView, { Marker } from 'react-native-maps'
import { PinDrawing } from './pinDrawing'

export type PinMapProps = {
  latitude: number
  longitude: number
  /** height and width of the initial view, in degrees */
  span: number
  /** colour of the pin; red by default */
  colour?: string
  testID: string
  /** accessible name of the pin */
  label: string
  onPress?: () => void
  /** background where there is no satellite map */
  drawing?: ImageSourcePropType
}

/** One pin, on a satellite map. In browsers, and in Android builds without an API key for maps, it is on a drawing instead. */
export const PinMap = (props: PinMapProps) =>
  // Android's map would crash the app without the key
  Platform.OS === 'android' && !process.env.EXPO_PUBLIC_HAS_MAPS_KEY ? <PinDrawing {...props} /> : <SatelliteMap {...props} />

function SatelliteMap({ latitude, longitude, span, colour, testID, label, onPress }: PinMapProps) {
  // a new position moves the pin, but not the map under the guest's finger, unless the pin comes close to an edge, where it may be covered
  const [center, setCenter] = useState({ latitude, longitude })
  if (Math.max(Math.abs(latitude - center.latitude), Math.abs(longitude - center.longitude)) > span / 4) setCenter({ latitude, longitude })
  return (
    <MapView
      key={`${center.latitude} ${center.longitude}`}
      style={StyleSheet.absoluteFill}
      mapType="hybrid"
      showsUserLocation={false}
      initialRegion={{ ...center, latitudeDelta: span, longitudeDelta: span }}
    >
      {/* the key mounts a new pin: on Android, some versions of the package do not change the colour of an existing one */}
      <Marker
        key={colour}
        testID={testID}
        accessibilityLabel={label}
        coordinate={{ latitude, longitude }}
        pinColor={colour}
        onPress={onPress}
      />
    </MapView>
  )
}
