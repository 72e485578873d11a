import { LimitedPaginatedDots } from '@widgets/LimitedPaginatedDots'
import { RemoteImage } from '@widgets/RemoteImage'
import { SnapRow } from '@widgets/SnapRow'
import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type EventImage, fullSizeImageUrl } from '../eventImages'
import { DirectionsButtons } from './DirectionsButtons'

type EventImageCmpProps = {
  images: EventImage[]
  activeDotColor: string
  inActiveDotColor: string
  /** defaults to `activeDotColor` */
  directionsButtonColor?: string
  onLocatePress?: () => void
  onWalkingRoutePress?: () => void
}

/** The images of an event, one per page, with the buttons for directions on the bottom edge. */
export function EventImageCmp({
  images,
  activeDotColor,
  inActiveDotColor,
  directionsButtonColor = activeDotColor,
  ...directions
}: EventImageCmpProps) {
  const [width, setWidth] = useState(0)
  const [page, setPage] = useState(0)
  if (!images.length) return null
  return (
    <View onLayout={({ nativeEvent: { layout } }) => layout.width && setWidth(layout.width)}>
      <View>
        {images.length === 1 && <Frame image={images[0]!} />}
        {images.length > 1 && width === 0 && <View style={styles.frame} />}
        {images.length > 1 && width > 0 && (
          <SnapRow pageWidth={width} onPageChange={setPage}>
            {images.map((image, index) => (
              <Frame key={image.src ?? index} image={image} />
            ))}
          </SnapRow>
        )}
        <View style={styles.buttons}>
          <DirectionsButtons {...directions} size={48} background={directionsButtonColor} colour="#FFFFFF" />
        </View>
      </View>
      {images.length > 1 && (
        <View style={styles.dots}>
          <LimitedPaginatedDots
            count={images.length}
            current={page}
            colour={activeDotColor}
            inactiveColour={inActiveDotColor}
            label={`Picture ${page + 1} of ${images.length}`}
          />
        </View>
      )}
    </View>
  )
}

/** The whole image, on a blurred copy that fills the rest of the frame. */
function Frame({ image }: { image: EventImage }) {
  const url = fullSizeImageUrl(image)
  return (
    <View style={styles.frame}>
      <RemoteImage source={url} blur={40} style={styles.blurredImage} />
      <LinearGradient colors={['rgba(0, 0, 0, 0.1)', 'rgba(0, 0, 0, 0.22)']} style={StyleSheet.absoluteFill} />
      <RemoteImage source={url} fit="contain" placeholder="none" style={StyleSheet.absoluteFill} />
      <LinearGradient colors={['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.28)']} style={styles.shade} />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { width: '100%', aspectRatio: 1.77, overflow: 'hidden', backgroundColor: '#000000' },
  blurredImage: { ...StyleSheet.absoluteFill, opacity: 0.7, transform: [{ scale: 1.15 }] },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 80 },
  buttons: { position: 'absolute', right: 16, bottom: -24, flexDirection: 'row', gap: 8 },
  dots: { height: 32, marginTop: 8, justifyContent: 'center' },
})
