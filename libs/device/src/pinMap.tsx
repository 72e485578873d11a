import { useState } from 'react'
import { type ImageSourcePropType, Platform, StyleSheet } from 'react-native'
import MapView, { Marker } from 'react-native-maps'
import { PinDrawing } from './pinDrawing'

export type PinMapProps = {
  latitude: number
  longitude: number
  /** of the first view, in degrees */
  span: number
  /** of the pin; the map has its own */
  colour?: string
  testID: string
  /** what the pin is called, and what a press on it does */
  label: string
  onPress?: () => void
  /** stands for the ground where there is no satellite picture */
  drawing?: ImageSourcePropType
}

/** One pin, on a satellite picture where the phone has one. */
export const PinMap = (props: PinMapProps) =>
  // without a key of the build's own, Android's map ends the app
  Platform.OS === 'android' && !process.env.EXPO_PUBLIC_HAS_MAPS_KEY ? <PinDrawing {...props} /> : <SatelliteMap {...props} />

function SatelliteMap({ latitude, longitude, span, colour, testID, label, onPress }: PinMapProps) {
  // a better position moves the pin, not the ground under the guest's finger
  const [first] = useState({ latitude, longitude, latitudeDelta: span, longitudeDelta: span })
  return (
    <MapView style={StyleSheet.absoluteFill} mapType="hybrid" showsUserLocation={false} initialRegion={first}>
      {/* a pin keeps the colour that it was made with */}
      <Marker
        key={testID}
        testID={testID}
        accessibilityLabel={label}
        coordinate={{ latitude, longitude }}
        pinColor={colour}
        onPress={onPress}
      />
    </MapView>
  )
}
