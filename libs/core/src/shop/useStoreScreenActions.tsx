import { useZuComponents } from '@core/brand/components'
import type { StoreRoutes } from '@core/frame/stacks/StoreStackNavigator'
import type { StoreCard } from '@core/state/content/cmsDocument'
import { useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useLayoutEffect } from 'react'
import { useOpenShop } from './useOpenShop'

/** Opens the web shop from a product card, or from the cart button in the header. */
export function useStoreScreenActions() {
  const navigation = useNavigation<NativeStackNavigationProp<StoreRoutes, 'StoreScreen'>>()
  const { hasSessionForCart, itemQuantity, isOpening, open } = useOpenShop('prepare')
  const StoreCartHeaderButton = useZuComponents('StoreCartHeaderButton')

  const show = (title?: string) => (url: string) => navigation.navigate('ExternalWebviewScreen', { url, title })
  const headerRight =
    hasSessionForCart && StoreCartHeaderButton
      ? () => (
          <StoreCartHeaderButton
            disabled={isOpening}
            isLoading={isOpening}
            itemQuantity={itemQuantity}
            onPress={() => open({ withSession: true }, show('Cart'))}
          />
        )
      : undefined

  useLayoutEffect(() => navigation.setOptions({ headerRight }), [navigation, headerRight])

  return {
    headerRight,
    openStoreCard: ({ url, title }: StoreCard) => url && open({ page: url, withSession: true }, show(title)),
  }
}
