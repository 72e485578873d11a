import type { WebcamPoi } from '@core/points/webcams'
import type { VenueMapOverlay } from '@core/venues/venueMapOverlay'
import { defaultWebcamTheme, type WebcamTheme } from '@core/venues/webcamTheme'
import { PressableScale } from '@widgets/PressableScale'
import { prefetchImages } from '@widgets/prefetchImages'
import { ArrowLeftIcon } from 'phosphor-react-native/src/icons/ArrowLeft'
import { useEffect, useState } from 'react'
import { ScrollView, Text, View } from 'react-native'
import { type AspectClass, Card } from './Card'
import { orderWebcams } from './orderWebcams'
import { iconOn, textOn } from './readableColours'
import { getTimestampedUrl, getWebcamImageUrl } from './webcamUrls'

type WebcamListProps = {
  pois: WebcamPoi[]
  config?: {
    /** in ms */
    imageRefreshInterval?: number
    /** ids of points, separated by commas */
    poiOrder?: string
  }
  colours?: Partial<WebcamTheme>
  headerTitle?: string
  showHeader?: boolean
  /** shows a back button in the header */
  showEscape?: boolean
  onEscapePress?: () => void
  /** replaces the cards' own players */
  onPoiPress?: (poi: WebcamPoi) => void
  onOpenInMap?: (poiId: string) => void
  venueOverlay?: VenueMapOverlay | null
}

const withoutEmpty = (colours: Partial<WebcamTheme>) => Object.fromEntries(Object.entries(colours).filter(([, colour]) => colour))

/** The list of a venue's webcams. */
export function WebcamListCmp({
  pois,
  config = {},
  colours = {},
  headerTitle,
  showHeader = true,
  showEscape = false,
  onEscapePress,
  onPoiPress,
  onOpenInMap,
  venueOverlay,
}: WebcamListProps) {
  const theme: WebcamTheme = { ...defaultWebcamTheme, ...withoutEmpty(colours) }
  const [votes, setVotes] = useState({ '16:9': 0, '4:3': 0 })
  const ordered = orderWebcams(pois, config.poiOrder, ({ name, label }) => name || label || '')
  // fill the image cache for the cards: they use the same URLs, which change only every 30 seconds
  const urls = ordered.map(getWebcamImageUrl).filter(Boolean).join('\n')
  useEffect(() => {
    prefetchImages(urls.split('\n').map((url) => getTimestampedUrl(url)))
  }, [urls])

  const vote = (ratio: AspectClass) => setVotes((earlier) => ({ ...earlier, [ratio]: earlier[ratio] + 1 }))
  return (
    <View className="flex-1 bg-white">
      {showHeader && <ListHeader title={headerTitle || 'Live Cams'} theme={theme} onEscape={showEscape ? onEscapePress : undefined} />}
      {ordered.length ? (
        // not virtualised: a card that mounts again would vote a second time, and its open player would close
        <ScrollView className="flex-1" contentContainerClassName="w-full max-w-[720px] self-center gap-4 p-4">
          {ordered.map((poi, index) => (
            <Card
              key={poi.id || `poi-${index}`}
              poi={poi}
              colours={theme}
              imageRefreshInterval={config.imageRefreshInterval || undefined}
              aspectClass={votes['16:9'] > votes['4:3'] ? '16:9' : '4:3'}
              onRatioDetected={vote}
              onPress={onPoiPress && (() => onPoiPress(poi))}
              cardIndex={index}
              onOpenInMap={onOpenInMap}
              venueOverlay={venueOverlay}
            />
          ))}
        </ScrollView>
      ) : (
        <View className="flex-1 items-center justify-center">
          <Text className="font-inter text-[16px] leading-[24px] text-[#6B7280]">No webcams available</Text>
        </View>
      )}
    </View>
  )
}

function ListHeader({ title, theme: { headerBg, headerText }, onEscape }: { title: string; theme: WebcamTheme; onEscape?: () => void }) {
  return (
    <View className="min-h-14 flex-row items-center" style={{ backgroundColor: headerBg }}>
      <View className="min-w-14 flex-1 items-start pl-1.5">
        {onEscape && (
          <PressableScale
            accessibilityRole="button"
            accessibilityLabel="Back"
            onPress={onEscape}
            className="h-11 w-11 items-center justify-center"
          >
            <ArrowLeftIcon size={20} weight="bold" color={iconOn(headerBg, headerText)} />
          </PressableScale>
        )}
      </View>
      <Text
        accessibilityRole="header"
        numberOfLines={1}
        className="shrink text-center font-inter text-[20px] leading-[28px]"
        style={{ color: textOn(headerBg, headerText) }}
      >
        {title}
      </Text>
      <View className="min-w-14 flex-1" />
    </View>
  )
}
