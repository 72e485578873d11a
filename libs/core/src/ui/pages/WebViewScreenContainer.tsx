import { useZuComponents } from '@core/brand/components'
import { useFirstColour } from '@core/brand/useLook'
import { ScreenBar } from '@core/ui/ScreenBar'
import { Colours } from '@core/ui/tabs/tabBarColours'
import { SheetPanel } from '@widgets/SheetPanel'
import { StatusBar } from 'expo-status-bar'
import type { PropsWithChildren } from 'react'
import { View } from 'react-native'
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context'
import { resolveHeaderMode, type WebViewHeaderMode, type WebViewPresentationMode } from './webPage'
import { WEBVIEW_HEADER_LOGO_HEIGHT, WEBVIEW_HEADER_LOGO_WIDTH } from './webviewHeaderLogo'

type HeaderProps = {
  title?: string
  /** for brands whose own header has a fallback image */
  useFallbackImage?: boolean
  logoWidth?: number
  logoHeight?: number
  onGoBack?: () => void
}

type WebViewScreenContainerProps = PropsWithChildren<
  HeaderProps & { headerMode?: WebViewHeaderMode; presentationMode?: WebViewPresentationMode; canGoBack?: boolean }
>

const useHeaderColour = () =>
  useFirstColour('colourExternalWebviewHeaderBackground', 'colourPrimary', 'primary', Colours.colourExternalWebviewHeaderBackground)

/** Layout of every screen that shows a web page. */
export function WebViewScreenContainer({
  headerMode,
  presentationMode = 'slideOverRightToLeftFull',
  canGoBack = true,
  children,
  ...header
}: WebViewScreenContainerProps) {
  const mode = resolveHeaderMode(headerMode, header.title)
  const hasBar = mode === 'logo' || mode === 'title'
  const title = mode === 'title' ? header.title : undefined
  if (presentationMode === 'sheetUp90') {
    return (
      <WebPageSheet onClose={header.onGoBack}>
        {hasBar && <WebPageHeader {...header} title={title} onGoBack={undefined} />}
        {children}
      </WebPageSheet>
    )
  }
  return (
    <View className="flex-1 bg-white">
      <StatusBar style={hasBar || mode === 'noneSafeArea' ? 'light' : 'auto'} />
      {mode === 'noneSafeArea' && <StatusBarBand />}
      {hasBar && <WebPageHeader {...header} title={title} onGoBack={canGoBack ? header.onGoBack : undefined} />}
      {children}
    </View>
  )
}

const StatusBarBand = () => (
  <View testID="status-bar-band" style={{ height: useSafeAreaInsets().top, backgroundColor: useHeaderColour() }} />
)

function WebPageHeader({
  onGoBack,
  logoWidth = WEBVIEW_HEADER_LOGO_WIDTH,
  logoHeight = WEBVIEW_HEADER_LOGO_HEIGHT,
  ...header
}: HeaderProps) {
  const Header = useZuComponents('PromoBannerScreenHeader')
  const chevron = useFirstColour('colourExternalWebviewText', Colours.colourExternalWebviewText)
  return (
    <ScreenBar background={useHeaderColour()} chevron={chevron} onBack={onGoBack}>
      {Header && <Header {...header} logoWidth={logoWidth} logoHeight={logoHeight} />}
    </ScreenBar>
  )
}

/** The previous screen stays visible above the sheet. Pressing it does nothing. */
function WebPageSheet({ onClose = () => {}, children }: PropsWithChildren<{ onClose?: () => void }>) {
  const insets = useSafeAreaInsets()
  return (
    <View className="flex-1" onAccessibilityEscape={onClose}>
      <StatusBar style="light" />
      <SheetPanel
        onClose={onClose}
        closeLabel="Close"
        backdropColour="rgba(0, 0, 0, 0.35)"
        colour="#FFFFFF"
        handleStyle={{ backgroundColor: '#D1D5DB' }}
        drag={{ isDrag, getCloseDurationMs }}
        style={{ height: '90%' }}
      >
        <SafeAreaInsetsContext value={{ ...insets, top: 0 }}>{children}</SafeAreaInsetsContext>
      </SheetPanel>
    </View>
  )
}

/** Ignores horizontal swipes. */
const isDrag = (dx: number, dy: number) => dy > 8 && Math.abs(dx) <= 20

/** Returns how long the sheet takes to close at the speed of the drag, within limits. */
const getCloseDurationMs = (distanceLeftPx: number, speedPxPerMs: number) =>
  Math.max(160, Math.min(280, distanceLeftPx / Math.max(speedPxPerMs, 0.001)))
