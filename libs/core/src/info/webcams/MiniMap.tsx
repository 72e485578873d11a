import type { VenueMapOverlay } from '@core/venues/venueMapOverlay'
import { Page } from '@device/page'
import { PressableScale } from '@widgets/PressableScale'
import { RemoteImage } from '@widgets/RemoteImage'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { cropAroundPoint, placeOnMap } from './placeOnMap'
import { streetMapBaseUrl, streetMapPage } from './streetMapPage'
import { usePlayerFiles } from './usePlayerFiles'
import { getVenueMapUri } from './venueMapCache'

type Point = { lat: number; lng: number }

type MiniMapProps = Point & {
  height?: number
  /** zoom level of the street map */
  zoom?: number
  venueOverlay?: VenueMapOverlay | null
  onPress?: () => void
}

/** A small static map with a pin: the venue's own map or, without one, a street map. */
export function MiniMap({ lat, lng, height = 150, zoom = 14, venueOverlay, onPress }: MiniMapProps) {
  return (
    <PressableScale
      accessibilityRole={onPress && 'button'}
      accessibilityLabel={onPress && 'Map'}
      disabled={!onPress}
      pressedOpacity={0.9}
      onPress={onPress}
      className="overflow-hidden rounded-xl"
      style={{ height }}
    >
      {venueOverlay?.imageUrl && venueOverlay.bounds ? (
        <VenueMap lat={lat} lng={lng} height={height} overlay={venueOverlay} />
      ) : (
        <StreetMap lat={lat} lng={lng} zoom={zoom} />
      )}
    </PressableScale>
  )
}

function VenueMap({ lat, lng, height, overlay }: Point & { height: number; overlay: VenueMapOverlay }) {
  const [width, setWidth] = useState(0)
  const [ratio, setRatio] = useState(1)
  const { imageUrl, bounds } = overlay
  useEffect(() => {
    // prefetches the image if the server has a new one
    getVenueMapUri(imageUrl)
  }, [imageUrl])

  const point = placeOnMap({ lat, lng }, bounds)
  return (
    <View className="flex-1 bg-white" onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {width > 0 && (
        <View style={{ position: 'absolute', ...cropAroundPoint(point, { width, height }, ratio) }}>
          <RemoteImage source={imageUrl} onSize={(wide, high) => setRatio(wide / high)} className="h-full w-full" />
          <View style={{ position: 'absolute', left: `${100 * point.x}%`, top: `${100 * point.y}%` }}>
            <Pin />
          </View>
        </View>
      )}
    </View>
  )
}

/** The lower end of the pin marks the point. */
const Pin = () => (
  <View className="absolute -left-[15px] -top-[30px] items-center">
    <View
      className="h-[30px] w-[30px] items-center justify-center rounded-full border-[3px] border-white bg-[#DC2626]"
      style={{ boxShadow: '0 2px 4px rgba(0, 0, 0, 0.3)' }}
    >
      <View className="h-2 w-2 rounded-full bg-white" />
    </View>
  </View>
)

function StreetMap({ lat, lng, zoom }: Point & { zoom: number }) {
  const files = usePlayerFiles('leaflet.js', 'leaflet.css')
  return (
    // ignores touches, which would otherwise reach the web page instead of the button around it
    <View className="pointer-events-none flex-1 bg-[#E5E7EB]">
      {files && (
        <Page source={{ html: streetMapPage({ lat, lng, zoom }, files), baseUrl: streetMapBaseUrl }} scroll={false} background="#E5E7EB" />
      )}
    </View>
  )
}
