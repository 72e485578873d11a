import type { ORQWebappScreenParams } from '@core/ui/routes'
import { useTabBarVisibilityOnFocus } from '@core/ui/tabBarVisibility'
import { WebViewScreenContainer } from '@core/ui/WebViewScreenContainer'
import { ZuWebview } from '@core/ui/ZuWebview'
import { useStoreCartPurchaseDetection } from '@core/wallet/useStoreCartPurchaseDetection'
import { useNavigation } from '@react-navigation/native'

type WebPageProps = ORQWebappScreenParams & {
  /** the page may close its screen */
  closesItself?: boolean
}

/** A screen that is a web page, with whatever that leads to. */
export function WebPage({ url, escapeUrl, userAgent, closesItself = false, ...frame }: WebPageProps) {
  const navigation = useNavigation()
  const detectPurchase = useStoreCartPurchaseDetection()
  useTabBarVisibilityOnFocus({ hidden: true })
  return (
    <WebViewScreenContainer {...frame} canGoBack={navigation.canGoBack()} onGoBack={navigation.goBack}>
      <ZuWebview
        // a link may lead to a page that the venue does not have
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
