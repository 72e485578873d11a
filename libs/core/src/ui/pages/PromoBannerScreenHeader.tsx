import { AppLogo } from '@core/ui/AppLogo'
import { ZuText } from '@core/ui/ZuText'
import { type ImageSourcePropType, View } from 'react-native'
import { WEBVIEW_HEADER_LOGO_HEIGHT, WEBVIEW_HEADER_LOGO_WIDTH } from './webviewHeaderLogo'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    PromoBannerScreenHeader: PromoBannerScreenHeaderProps
  }
}

type PromoBannerScreenHeaderProps = {
  title?: string
  logo?: ImageSourcePropType
  logoWidth?: number
  logoHeight?: number
  /** not used here, but by brands whose own header has a fallback image */
  useFallbackImage?: boolean
}

/** Title of a web page in the middle of the header, or the logo if there is no title. */
export function PromoBannerScreenHeader({
  title,
  logo,
  logoWidth = WEBVIEW_HEADER_LOGO_WIDTH,
  logoHeight = WEBVIEW_HEADER_LOGO_HEIGHT,
}: PromoBannerScreenHeaderProps) {
  return (
    <View className="items-center justify-center">
      {title ? (
        <ZuText accessibilityRole="header" component="CustomHeader" element="titleLight" text={title} />
      ) : (
        <AppLogo logo={logo} width={logoWidth} height={logoHeight} testID="promo-banner-header-image" />
      )}
    </View>
  )
}
