import type { WebcamPoi } from '@core/points/webcams'
import { Pressable } from '@widgets/Pressable'
import { useState } from 'react'
import { View } from 'react-native'
import { CamProxy } from './CamProxy'
import { detectUrlType, type WebcamUrlType } from './detectUrlType'
import { EmbedPlayer } from './EmbedPlayer'
import { HdRelay } from './HdRelay'
import { HlsPlayer } from './HlsPlayer'
import { PlayerNotice } from './PlayerBox'
import { PlayIconOverlay } from './PlayIconOverlay'
import { getTimestampedUrl, getWebcamDetail, getWebcamImageUrl, getWebcamStreamUrl } from './webcamUrls'

type PlayerProps = {
  poi: WebcamPoi
  /** shows an error instead of the webcam */
  showElement?: boolean
  /** fills the parent view */
  fullscreen?: boolean
  /** shown first, instead of the webcam's own still image */
  initialImageUrl?: string
  bgColor?: string
  /** if false, a stream starts when the guest presses it */
  autoPlay?: boolean
}

const players: Record<Exclude<WebcamUrlType, 'image'>, typeof HlsPlayer> = {
  hdrelay: HdRelay,
  youtube: EmbedPlayer,
  embeddable: EmbedPlayer,
  hls: HlsPlayer,
}

/** Shows a webcam, in the player that its URL needs. */
export function Player({ poi, showElement = false, fullscreen, initialImageUrl, bgColor, autoPlay = false }: PlayerProps) {
  const [isStarted, setStarted] = useState(autoPlay)
  const stream = getWebcamStreamUrl(poi)
  const image = initialImageUrl || getWebcamImageUrl(poi)
  if (!stream && !image) return <NoPlayer text="No webcam feed available" />
  if (showElement) return <NoPlayer text="Unable to load webcam" />

  const look = { fullscreen, bgColor }
  const type = stream ? detectUrlType(stream) : 'image'
  if (type === 'image') return <CamProxy {...look} url={stream || image} initialImageUrl={initialImageUrl} />
  if (isStarted) {
    const Started = players[type]
    return <Started {...look} url={stream} poster={getTimestampedUrl(getWebcamDetail(poi).thumbnailUrl)} />
  }
  return (
    <View style={fullscreen && { flex: 1 }}>
      <CamProxy {...look} url={image || stream} initialImageUrl={initialImageUrl} />
      <Pressable accessibilityRole="button" accessibilityLabel="Play" className="absolute inset-0" onPress={() => setStarted(true)}>
        <PlayIconOverlay size={64} />
      </Pressable>
    </View>
  )
}

const NoPlayer = ({ text }: { text: string }) => (
  <View className="h-48">
    <PlayerNotice text={text} fullscreen />
  </View>
)
