import { useState } from 'react'
import { type ImageSourcePropType, StyleSheet } from 'react-native'
import MapView, { Marker } from 'react-native-maps'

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

/** A satellite picture with one pin. */
export function PinMap({ latitude, longitude, span, colour, testID, label, onPress }: PinMapProps) {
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
