import { noFallback, useBlobImageFile } from '@core/state/content/useBlob'
import { useAppDispatcher, useAppStore } from '@core/state/store/store'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { RemoteImage } from '@widgets/RemoteImage'
import type { ImageSource } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { setCurrentMessage, setMessageIsRead } from './experience'
import { MessageTrackerAction, putMessageActionTracker } from './messageReports'
import type { MessageData } from './messages'

const shade = ['rgba(0, 0, 0, 0.1)', 'rgba(0, 0, 0, 0.85)'] as const

/** A message as a banner on the home screen. */
export function HomeScreenMessage({ message, onOpen }: { message: MessageData; onOpen: () => void }) {
  const { id, subject, body, images } = message
  const dispatch = useAppDispatcher()
  const { getState } = useAppStore()
  const { width } = useWindowDimensions()
  const image = useBlobImageFile(images?.[0]?.src, noFallback) as ImageSource | undefined

  function open() {
    dispatch(setMessageIsRead({ messageId: id }))
    dispatch(setCurrentMessage({ message }))
    putMessageActionTracker(getState(), message, MessageTrackerAction.Read)
    onOpen()
  }

  return (
    <PressableScale
      accessibilityRole="button"
      pressedOpacity={0.9}
      onPress={open}
      className="w-full justify-end overflow-hidden bg-[#2563EB]"
      style={{ height: Math.floor(Math.floor(width) / 2.5) }}
    >
      {image && (
        <>
          <RemoteImage source={image} placeholder="none" style={StyleSheet.absoluteFill} />
          <LinearGradient colors={shade} style={StyleSheet.absoluteFill} />
        </>
      )}
      <View className="p-4">
        <ZuText component="HomeScreenMessage" element="title" text={subject} numberOfLines={1} />
        <ZuText component="HomeScreenMessage" element="body" text={body} numberOfLines={2} />
      </View>
    </PressableScale>
  )
}
