import type { WebcamPoi } from '@core/points/webcams'
import type { VenueMapOverlay } from '@core/venues/venueMapOverlay'
import { allowRotation } from '@device/orientation'
import { ModalLayer } from '@widgets/ModalLayer'
import { useSheetAnimation } from '@widgets/useSheetAnimation'
import { useEffect, useState } from 'react'
import { type LayoutChangeEvent, View } from 'react-native'
import { getWebcamTitle } from './getWebcamTitle'
import { LandscapePlayer } from './LandscapePlayer'
import { resolveModalBg } from './modalBackground'
import { PlayerSheet } from './PlayerSheet'
import { getTimestampedUrl, getWebcamStreamUrl } from './webcamUrls'

type PlayerModalProps = {
  /** controlled by the caller: closing the modal only calls `onClose` */
  visible: boolean
  /** may be undefined while the modal is closed */
  poi?: WebcamPoi
  onClose: () => void
  headerBgColor?: string
  headerTextColor?: string
  bgColor?: string
  venueOverlay?: VenueMapOverlay | null
  /** the image that the guest has pressed */
  initialImageUrl?: string
  onOpenInMap?: (poiId: string) => void
}

/** Shows a webcam over the current screen: in a sheet with its details or, in landscape, in full screen. */
export function PlayerModal({ visible, poi, ...sheet }: PlayerModalProps) {
  const { mounted, ...motion } = useSheetAnimation(visible)
  useEffect(() => {
    if (!visible) return
    allowRotation(true)
    return () => void allowRotation(false)
  }, [visible])

  if (!mounted || !poi) return null
  return (
    <ModalLayer canRotate label={getWebcamTitle(poi)} isLeaving={!visible} onClose={sheet.onClose}>
      <OpenCamera poi={poi} visible={visible} motion={motion} {...sheet} />
    </ModalLayer>
  )
}

type Motion = Omit<ReturnType<typeof useSheetAnimation>, 'mounted'>

/** Mounted only while the modal is open, so its state starts afresh each time. */
function OpenCamera({
  poi,
  visible,
  motion,
  onClose,
  headerBgColor = '#0083BF',
  headerTextColor = '#fafafa',
  bgColor = '#ffffff',
  venueOverlay,
  initialImageUrl,
  onOpenInMap,
}: PlayerModalProps & { poi: WebcamPoi; motion: Motion }) {
  const [isWide, setWide] = useState<boolean>()
  const [{ image, count }, setShown] = useState({ image: initialImageUrl, count: 0 })
  const background = resolveModalBg(bgColor)

  const player = { poi, bgColor: background, initialImageUrl: image, autoPlay: true }
  // timestamp with a precision of one second: with the default, the URL may not change, and the old image would stay
  const reloadImage = (count: number) => setShown({ image: getTimestampedUrl(getWebcamStreamUrl(poi), 1000), count })
  const refresh = () => reloadImage(count + 1)

  function measure({ nativeEvent: { layout } }: LayoutChangeEvent) {
    const isLandscape = layout.width > layout.height
    // rotating the phone mounts another player, which would start with the outdated initial image
    if (isWide !== undefined && isWide !== isLandscape) reloadImage(count)
    setWide(isLandscape)
  }

  return (
    <View className="flex-1" onLayout={measure}>
      {isWide ? (
        <LandscapePlayer playerKey={`landscape-${count}`} player={player} onRefresh={refresh} onClose={onClose} />
      ) : (
        <PlayerSheet
          playerKey={count}
          player={player}
          visible={visible}
          motion={motion}
          colours={{ header: headerBgColor, text: headerTextColor, background }}
          venueOverlay={venueOverlay}
          onOpenInMap={onOpenInMap}
          onRefresh={refresh}
          onClose={onClose}
        />
      )}
    </View>
  )
}
