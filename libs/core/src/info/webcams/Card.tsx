import type { WebcamPoi } from '@core/points/webcams'
import type { VenueMapOverlay } from '@core/venues/venueMapOverlay'
import type { WebcamTheme } from '@core/venues/webcamTheme'
import { PressableScale } from '@widgets/PressableScale'
import { RemoteImage } from '@widgets/RemoteImage'
import { memo, useRef, useState } from 'react'
import { Text, View } from 'react-native'
import { getWebcamTitle } from './getWebcamTitle'
import { PlayerModal } from './PlayerModal'
import { PlayIconOverlay } from './PlayIconOverlay'
import { textOn } from './readableColours'
import { useImageFailure } from './useImageFailure'
import { useRefreshedImage } from './useRefreshedImage'
import { getWebcamImageUrl } from './webcamUrls'

export type AspectClass = '16:9' | '4:3'

type CardProps = {
  poi: WebcamPoi
  colours: WebcamTheme
  /** in ms */
  imageRefreshInterval?: number
  /** aspect ratio that all cards of a list share */
  aspectClass?: AspectClass
  /** called once, when the first image has loaded */
  onRatioDetected?: (ratio: AspectClass) => void
  /** replaces the card's own player */
  onPress?: () => void
  /** position in the list; the images of later cards update a few seconds later */
  cardIndex?: number
  onOpenInMap?: (poiId: string) => void
  venueOverlay?: VenueMapOverlay | null
}

/** The title and regularly updated image of a webcam. A press opens the player. */
function CameraCard({
  poi,
  colours,
  imageRefreshInterval = 60_000,
  aspectClass = '4:3',
  onRatioDetected,
  onPress,
  cardIndex = 0,
  onOpenInMap,
  venueOverlay,
}: CardProps) {
  const { headerBg, headerText, cardBg, poiNameColor } = colours
  const [isOpen, setOpen] = useState(false)
  const [hasFailed, fail] = useImageFailure()
  const hasReported = useRef(false)
  const image = useRefreshedImage(getWebcamImageUrl(poi), imageRefreshInterval, cardIndex, isOpen)

  function report(width: number, height: number) {
    if (hasReported.current || !width || !height) return
    hasReported.current = true
    onRatioDetected?.(width / height >= 1.5 ? '16:9' : '4:3')
  }

  return (
    <>
      <PressableScale
        accessibilityRole="button"
        accessibilityLabel={getWebcamTitle(poi)}
        pressedOpacity={0.9}
        onPress={onPress ?? (() => setOpen(true))}
        className="rounded-lg"
        style={{ backgroundColor: cardBg, boxShadow: '0 1px 2px rgba(0, 0, 0, 0.08), 0 4px 12px rgba(0, 0, 0, 0.12)' }}
      >
        <View className="overflow-hidden rounded-t-lg" style={{ aspectRatio: aspectClass === '16:9' ? 16 / 9 : 4 / 3 }}>
          {image && !hasFailed ? (
            <RemoteImage source={image} fit="contain" placeholder="none" onSize={report} onFail={fail} className="flex-1 bg-black" />
          ) : (
            <View className="flex-1 items-center justify-end bg-[#E5E7EB] p-4">
              <Text className="font-inter text-[14px] leading-[20px] text-[#4B5563]">No image available</Text>
            </View>
          )}
          <PlayIconOverlay size={60} />
        </View>
        <Text
          numberOfLines={1}
          className="p-4 font-inter-medium text-[16px] leading-[24px]"
          style={{ color: textOn(cardBg, poiNameColor, '#111827') }}
        >
          {getWebcamTitle(poi)}
        </Text>
      </PressableScale>
      {!onPress && (
        <PlayerModal
          visible={isOpen}
          poi={poi}
          onClose={() => setOpen(false)}
          headerBgColor={headerBg}
          headerTextColor={headerText}
          bgColor={cardBg}
          venueOverlay={venueOverlay}
          onOpenInMap={onOpenInMap}
          initialImageUrl={image}
        />
      )}
    </>
  )
}

/** Each loaded image votes on the aspect ratio of all cards. `memo` re-renders the cards only if the result changes. */
export const Card = memo(CameraCard)
