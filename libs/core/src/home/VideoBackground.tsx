import { useBlob } from '@core/state/content/useBlob'
import { useVisit } from '@core/ui/useVisit'
import { appState, onAppState } from '@device/appState'
import { SilentVideo, type VideoStatus } from '@device/video'
import { animateTo } from '@widgets/animateTo'
import { RemoteImage } from '@widgets/RemoteImage'
import type { ImageSource } from 'expo-image'
import { type RefObject, useEffect, useRef, useState } from 'react'
import { Animated, type ImageSourcePropType, StyleSheet, View } from 'react-native'

type VideoBackgroundProps = {
  /** without one there is only the picture */
  backgroundUrl?: string
  placeholderUrl?: ImageSourcePropType
}

/** A picture that begins to move once its film is on the phone. Fills its box. */
export function VideoBackground({ backgroundUrl, placeholderUrl }: VideoBackgroundProps) {
  const { fileName, isLoading } = useBlob(backgroundUrl, undefined, 'mp4')
  return (
    <View style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }]}>
      {placeholderUrl && <RemoteImage source={placeholderUrl as ImageSource} placeholder="none" style={StyleSheet.absoluteFill} />}
      {fileName && !isLoading && <Film key={fileName} file={fileName} />}
    </View>
  )
}

type Player = RefObject<{ play(): void } | null>

function play(player: Player, reason: string) {
  if (appState() !== 'active') return
  try {
    player.current?.play()
  } catch (error) {
    console.warn(`Could not play video ${reason}:`, error)
  }
}

function Film({ file }: { file: string }) {
  const player: Player = useRef(null)
  const [opacity] = useState(() => new Animated.Value(0))

  const on: Record<VideoStatus, (message?: string) => void> = {
    idle: () => play(player, 'on idle'),
    loading: () => opacity.setValue(0),
    readyToPlay() {
      play(player, 'on status change')
      animateTo(opacity, 1, 450).start()
    },
    error(message) {
      if (message?.includes('Operation Stopped')) return play(player, 'after interrupted load')
      console.warn('VIDEO STATUS ERROR:', message)
      opacity.setValue(0)
    },
  }

  useEffect(() => onAppState((now) => now === 'active' && play(player, 'on foreground')), [])
  useVisit(() => play(player, 'on focus'))

  return (
    <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
      <SilentVideo ref={player} file={file} onStatus={(status, message) => on[status](message)} />
    </Animated.View>
  )
}
