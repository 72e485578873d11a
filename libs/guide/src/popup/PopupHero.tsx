/*
 * Fills the top of the popup with one medium and lays round buttons over it. A webcam wins over an
 * image, and an image over the placeholder. The close button is present in each case, while the
 * directions button depends on the host's settings, the venue mode and the callbacks it passes.
 */
import { PressableScale } from '@widgets/PressableScale'
import { MapPin } from 'phosphor-react-native/src/icons/MapPin'
import { PersonSimpleWalk } from 'phosphor-react-native/src/icons/PersonSimpleWalk'
import { X } from 'phosphor-react-native/src/icons/X'
import { StyleSheet, View } from 'react-native'
import { CachedImage, CachedImagePlaceholder } from '../images/CachedImage'
import { primaryImageUrl } from '../images/getImageUrl'
import { useResponsiveLayout } from '../look/useResponsiveLayout'
import type { TipboardPoi } from '../records/TipboardPoi'
import type { PoiPopupProps } from './PoiPopupProps'
import { WebcamMedia } from './WebcamMedia'
import { getWebcamExtension } from './webcam'

/**
 * The place is required here, because the popup renders nothing until it has one.
 */
type PopupHeroProps = Omit<PoiPopupProps, 'poi'> & { poi: TipboardPoi }

/** The walking route inside the venue, if the host offers it, or else the map. */
function directionsButton({ showVenueMap, venueMode, onWalkingRoutePress, onViewOnMap }: PopupHeroProps) {
  // A missing setting counts as false and hides the button, even if the host passes both
  // callbacks.
  if (!showVenueMap) return undefined
  if (venueMode === 'in-venue' && onWalkingRoutePress)
    return { label: 'Walking route', Icon: PersonSimpleWalk, onPress: onWalkingRoutePress }
  // This is also reached inside the venue when the host has no walking route. Without a map
  // callback the result is undefined, and no button is drawn.
  return onViewOnMap && { label: 'View on map', Icon: MapPin, onPress: onViewOnMap }
}

/** The image of the place, with buttons for directions and to close the popup. */
export function PopupHero(props: PopupHeroProps) {
  const { poi, colours, onClose } = props
  const { isWide } = useResponsiveLayout()
  const webcam = getWebcamExtension(poi)
  const imageUrl = primaryImageUrl(poi.images, { cropOverride: '800x400' })
  // The image and the bare placeholder take the same colours, so the hero looks alike whether an
  // image is missing or has its placeholder showing.
  const placeholder = { placeholderColor: colours.surfaceMuted, placeholderTintColor: colours.secondaryText }
  const directions = directionsButton(props)
  // The buttons must come after the medium, which fills the whole hero: later siblings lie on top.
  // This matters most for a webcam, which reacts to presses itself and would otherwise cover them.
  return (
    <View style={[styles.hero, { height: isWide ? 260 : 180, backgroundColor: colours.surfaceMuted }]}>
      {webcam ? (
        <WebcamMedia webcam={webcam} style={StyleSheet.absoluteFill} backgroundColor={colours.primary} />
      ) : imageUrl ? (
        <CachedImage uri={imageUrl} style={StyleSheet.absoluteFill} {...placeholder} />
      ) : (
        <CachedImagePlaceholder style={StyleSheet.absoluteFill} {...placeholder} />
      )}
      <PressableScale
        accessibilityRole="button"
        accessibilityLabel="Close"
        hitSlop={10}
        onPress={onClose}
        style={[styles.button, styles.close, { backgroundColor: colours.scrim }]}
      >
        <X size={18} weight="bold" color="#FFFFFF" />
      </PressableScale>
      {directions && (
        <PressableScale
          accessibilityRole="button"
          accessibilityLabel={directions.label}
          hitSlop={4}
          onPress={directions.onPress}
          style={[styles.button, styles.directions, { backgroundColor: colours.link }]}
        >
          <directions.Icon size={22} color={colours.canvas} />
        </PressableScale>
      )}
    </View>
  )
}

/**
 * The clipping gives the medium the hero's rounded corners. Each button's radius is half its size,
 * which makes it a circle. The hit slop of 10 brings the close button from 32 to 52 and ends right
 * at the edge of the hero, 10 away.
 */
const styles = StyleSheet.create({
  hero: { marginHorizontal: 16, borderRadius: 14, overflow: 'hidden' },
  button: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  close: { top: 10, right: 10, width: 32, height: 32, borderRadius: 16 },
  directions: { bottom: 12, right: 12, width: 40, height: 40, borderRadius: 20 },
})
