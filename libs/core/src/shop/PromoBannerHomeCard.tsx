import { selectBlobById } from '@core/state/content/blob'
import type { StoreData } from '@core/state/content/cmsDocument'
import { noFallback, useBlobImageFile } from '@core/state/content/useBlob'
import { selectIsOnline } from '@core/state/session/connectivity'
import { report } from '@core/state/store/analytics'
import { useAppSelector } from '@core/state/store/store'
import { useHandleDeepLink } from '@core/ui/navigation/useHandleDeepLink'
import { PressableScale } from '@widgets/PressableScale'
import { RemoteImage, type RemoteImageSource } from '@widgets/RemoteImage'
import type { ViewStyle } from 'react-native'

const frame: ViewStyle = { width: '100%', aspectRatio: 3 }

/** A promotion across the width of the screen. Hidden unless the app is online, because its page could not load. */
export function PromoBannerHomeCard({ promoBanner }: { promoBanner?: StoreData['promo_banner'] }) {
  const follow = useHandleDeepLink()
  const isOnline = useAppSelector(selectIsOnline)
  const imageUrl = promoBanner?.image
  const image = useBlobImageFile(imageUrl, noFallback) as RemoteImageSource | undefined
  const hasFailed = useAppSelector((state) => imageUrl && selectBlobById(state, imageUrl)?.status === 'error')
  if (!isOnline || !imageUrl) return null
  // a placeholder, so that the layout does not shift when the image arrives
  if (!image) return !hasFailed && <RemoteImage style={frame} />

  const { link, title } = promoBanner?.cta ?? {}
  const label = promoBanner?.label || title
  function open() {
    if (!link) return
    report('promo_banner_tap', { banner_title: label || 'no title', destination_url: link }, Date.now())
    follow(link, { externalUrlMode: 'promoWebview', title: label })
  }
  return (
    <PressableScale accessibilityRole="button" accessibilityLabel={label} pressedOpacity={0.9} disabled={!link} onPress={open}>
      <RemoteImage source={image} style={frame} />
    </PressableScale>
  )
}
