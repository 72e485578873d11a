import { useStoreCartPurchaseDetection } from '@core/shop/useStoreCartPurchaseDetection'
import type { ORQWebappScreenParams } from '@core/ui/navigation/routes'
import { useCanGoBack } from '@core/ui/navigation/useCanGoBack'
import { WebViewScreenContainer } from '@core/ui/pages/WebViewScreenContainer'
import { ZuWebview } from '@core/ui/pages/ZuWebview'
import { useTabBarVisibilityOnFocus } from '@core/ui/tabs/tabBarVisibility'
import { useNavigation } from '@react-navigation/native'

type WebPageProps = ORQWebappScreenParams & {
  /** the web page can close its screen by opening `escapeUrl` */
  closesItself?: boolean
}

/** Shows a web page in a full screen or, depending on `presentationMode`, in a sheet. Detects purchases in the shop. */
export function WebPage({ url, escapeUrl, userAgent, closesItself = false, ...frame }: WebPageProps) {
  const navigation = useNavigation()
  const detectPurchase = useStoreCartPurchaseDetection()
  useTabBarVisibilityOnFocus({ hidden: true })
  return (
    <WebViewScreenContainer {...frame} canGoBack={useCanGoBack()} onGoBack={navigation.goBack}>
      <ZuWebview
        // undefined if a link opens a page that the venue does not have
        source={url ?? ''}
        maintainFrame
        escapeUrl={escapeUrl}
        onEscapeUrl={closesItself ? navigation.goBack : undefined}
        onNavigationUrl={detectPurchase}
        userAgent={userAgent}
      />
    </WebViewScreenContainer>
  )
}
