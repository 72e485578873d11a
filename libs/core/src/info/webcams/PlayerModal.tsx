import type { WebcamPoi } from '@core/points/webcams'
import type { VenueMapOverlay } from '@core/venues/venueMapOverlay'
import { allowRotation } from '@device/orientation'
import { ModalLayer } from '@widgets/ModalLayer'
import { useSheetAnimation } from '@widgets/useSheetAnimation'
import { useEffect, useState } from 'react'
import { type LayoutChangeEvent, View } from 'react-native'
import { resolveModalBg } from './modalBackground'
import { PlayerSheet } from './PlayerSheet'
import { titleOf } from './titleOf'
import { WidePlayer } from './WidePlayer'
import { getTimestampedUrl, getWebcamStreamUrl } from './webcamAddresses'

type PlayerModalProps = {
  /** every way out asks `onClose`, and the camera goes when the caller makes it invisible */
  visible: boolean
  /** may still be missing while nothing is to be seen */
  poi?: WebcamPoi
  onClose: () => void
  headerBgColor?: string
  headerTextColor?: string
  bgColor?: string
  venueOverlay?: VenueMapOverlay | null
  /** the picture on which the guest has pressed */
  initialImageUrl?: string
  onOpenInMap?: (poiId: string) => void
}

/** One camera over everything: on a sheet with what there is to know of it, or alone where the phone is turned. */
export function PlayerModal({ visible, poi, ...sheet }: PlayerModalProps) {
  const { mounted, ...motion } = useSheetAnimation(visible)
  useEffect(() => {
    if (!visible) return
    allowRotation(true)
    return () => void allowRotation(false)
  }, [visible])

  if (!mounted || !poi) return null
  return (
    <ModalLayer canRotate label={titleOf(poi)} isLeaving={!visible} onClose={sheet.onClose}>
      <OpenCamera poi={poi} visible={visible} motion={motion} {...sheet} />
    </ModalLayer>
  )
}

type Motion = Omit<ReturnType<typeof useSheetAnimation>, 'mounted'>

/** Lasts from one opening to its end. */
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
  // the picture of this very second: the usual address may still be that of the one on show
  const showAnew = (count: number) => setShown({ image: getTimestampedUrl(getWebcamStreamUrl(poi), 1000), count })
  const refresh = () => showAnew(count + 1)

  function measure({ nativeEvent: { layout } }: LayoutChangeEvent) {
    const willBeWide = layout.width > layout.height
    // a turned phone gets another player: with the first one's picture it would go back in time
    if (isWide !== undefined && isWide !== willBeWide) showAnew(count)
    setWide(willBeWide)
  }

  return (
    <View className="flex-1" onLayout={measure}>
      {isWide ? (
        <WidePlayer playerKey={`landscape-${count}`} player={player} onRefresh={refresh} onClose={onClose} />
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
