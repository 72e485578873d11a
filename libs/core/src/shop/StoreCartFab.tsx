import { CountedFab, type CountedFabProps } from '@core/ui/CountedFab'
import { Glyph } from '@core/ui/Glyph'
import { navigationRef } from '@core/ui/navigation/navigationRef'
import { Loader } from '@widgets/Loader'
import { useOpenShop } from './useOpenShop'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    StoreCartFab: CountedFabProps
  }
}

const showCart = (url: string) =>
  navigationRef.navigate('PromoBannerCtaScreen', { url, title: 'Cart', headerMode: 'title', presentationMode: 'slideOverRightToLeftFull' })

/** The cart button on home screens. Hidden if neither the app nor the venue has a cart. */
export function StoreCartFab(frame: CountedFabProps) {
  const { isCartConfigured, itemQuantity, isOpening, open } = useOpenShop('open')
  if (!isCartConfigured) return null
  return (
    <CountedFab
      {...frame}
      testID="store-cart-fab"
      label="Open cart"
      count={itemQuantity}
      disabled={isOpening}
      icon={(colour = '#FFFFFF') => (isOpening ? <Loader size={20} colour={colour} /> : <Glyph name="cart" size={24} color={colour} />)}
      onPress={() => open({}, showCart)}
    />
  )
}
