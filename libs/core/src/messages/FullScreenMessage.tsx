import { useZuActivePalette } from '@core/brand/palettes'
import { useFirstColour } from '@core/brand/useLook'
import { noFallback, useBlobImageFile } from '@core/state/content/useBlob'
import { useAppSelector, useAppStore } from '@core/state/store/store'
import type { Routes } from '@core/ui/navigation/routes'
import { useHandleDeepLink } from '@core/ui/navigation/useHandleDeepLink'
import PrimaryButton from '@core/ui/PrimaryButton'
import { useTabBarVisibilityOnFocus } from '@core/ui/tabs/tabBarVisibility'
import { ZuText } from '@core/ui/ZuText'
import { useNow } from '@events/times/now'
import { type RouteProp, useRoute } from '@react-navigation/native'
import { PressableScale } from '@widgets/PressableScale'
import { RemoteImage } from '@widgets/RemoteImage'
import type { ImageSource } from 'expo-image'
import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { CouponRenderer } from './CouponRenderer'
import { selectCurrentMessage } from './experience'
import { MessageTrackerAction, putMessageLinkTracker } from './messageReports'
import { isOffer, type MessageData, type MessageLink } from './messages'
import { getExpirationData, getFormattedPublishTime } from './messageTimes'

/** The message from the route, or the last opened one. It does not change when messages are reloaded. */
function useMessage(params: Routes['FullScreenMessage']): MessageData | undefined {
  const { getState } = useAppStore()
  const [message] = useState(() => {
    const state = getState()
    const current = selectCurrentMessage(state)
    const id = params?.messageId ?? params?.message?.id
    if (!id || current?.id === id) return current
    return state.experience.entities[id] ?? params?.message ?? current
  })
  return message
}

export function FullScreenMessage() {
  useTabBarVisibilityOnFocus({ hidden: true })
  const { params } = useRoute<RouteProp<Routes, 'FullScreenMessage'>>()
  // another push may open a second message while the first is open
  return <Page key={params?.messageId ?? params?.message?.id} params={params} />
}

function Page({ params }: { params: Routes['FullScreenMessage'] }) {
  const message = useMessage(params)
  return message ? <Message message={message} /> : <View className="flex-1 bg-canvas" />
}

function Message({ message }: { message: MessageData }) {
  const { subject, body, images, links = [] } = message
  // if a push has opened the message, its coupon may arrive later
  const found = useAppSelector((state) => state.experience.entities[message.id]?.coupon) ?? message.coupon
  const [coupon, setCoupon] = useState(found)
  // keep the first coupon: the guest may be showing its code at the till while a later request does not find it
  if (!coupon && found) setCoupon(found)
  const { bottom } = useSafeAreaInsets()
  const { getState } = useAppStore()
  const handleDeepLink = useHandleDeepLink()
  const now = useNow().getTime()
  const actions = links.filter((link) => !isOffer(link))
  const onlyAction = actions.length === 1 ? actions[0] : undefined

  function follow({ type, appNav }: MessageLink, index: number) {
    putMessageLinkTracker(getState(), message, MessageTrackerAction.Tapped, type || 'url', index)
    handleDeepLink(appNav || '')
  }

  return (
    <View className="flex-1 bg-canvas">
      <ScrollView className="flex-1" contentContainerStyle={{ paddingBottom: onlyAction ? 0 : bottom + 16 }}>
        {images?.[0] && <MessageFullscreenImage src={images[0].src} expiryText={getExpirationData(message, now)} />}
        <View className="gap-1 p-4">
          <ZuText component="PelvaneFullScreenMessage" element="publishDateTime" text={getFormattedPublishTime(message, now)} />
          <ZuText accessibilityRole="header" component="PelvaneFullScreenMessage" element="title" text={subject} />
          {Boolean(body) && (
            <View className="mt-1">
              <ZuText component="PelvaneFullScreenMessage" element="body" text={body} />
            </View>
          )}
        </View>
        {coupon?.barcode?.data && <CouponRenderer message={message} coupon={coupon} linkNumber={Math.max(0, links.length - 1)} />}
        {!onlyAction && <Actions links={actions} onPress={follow} />}
      </ScrollView>
      {onlyAction && (
        <View className="bg-canvas" style={{ paddingBottom: bottom }}>
          <PrimaryButton borderTop buttonLabel={onlyAction.label || 'Click Here'} onClick={() => follow(onlyAction, 0)} />
        </View>
      )}
    </View>
  )
}

function MessageFullscreenImage({ src, expiryText }: { src?: string; expiryText?: string }) {
  const image = useBlobImageFile(src, noFallback) as ImageSource | undefined
  const tagColour = useFirstColour('colourPrimary', 'primary', '#111827')
  return (
    <View className="w-full bg-[#f2f2f2]" style={{ aspectRatio: 16 / 9 }}>
      <RemoteImage source={image} style={{ flex: 1 }} />
      {expiryText && (
        <View className="absolute bottom-0 left-0 rounded-tr-lg px-2.5 py-0.5" style={{ backgroundColor: tagColour }}>
          <ZuText component="PelvaneFullScreenMessage" element="expiresTag" text={expiryText} on={tagColour} />
        </View>
      )}
    </View>
  )
}

function Actions({ links, onPress }: { links: MessageLink[]; onPress: (link: MessageLink, index: number) => void }) {
  const { canvas } = useZuActivePalette()
  const borderColor = useFirstColour('colourBorder', '#e5e7eb')
  const last = links.length - 1
  return links.map((link, index) => (
    <PressableScale
      // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes, and two links may be equal
      key={index}
      accessibilityRole="button"
      onPress={() => onPress(link, index)}
      className="min-h-[50px] w-full items-center justify-center px-4"
      style={{ borderColor, borderTopWidth: index === 0 ? 2 : 0, borderBottomWidth: index === last ? 2 : 1 }}
    >
      <ZuText component="PelvaneFullScreenMessage" element="label" text={link.label} on={canvas} />
    </PressableScale>
  ))
}
