import { useAppSelector, useAppStore } from '@core/state/store/store'
import { useAsyncAction } from '@core/ui/useAsyncAction'
import { alert } from '@device/alert'
import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback } from 'react'
import { formatStoreCartErrorDetails, getStoreCartErrorDetails } from './cartErrors'
import { ensureStoreCartAsync, selectStoreCartItemQuantity } from './storeCart'
import { type ShopVisit, urlWithCart } from './urlWithCart'
import { useStoreCart } from './useStoreCart'

/**
 * The state of the guest's cart, and a function that opens the shop. Further presses are ignored while it is opening. `task` is only a word
 * for the log.
 */
export function useOpenShop(task: 'open' | 'prepare') {
  const store = useAppStore()
  const navigation = useNavigation()
  const { hasHeadlessCartConfig, hasStoreCartFeatureConfig } = useStoreCart({ eagerAuth: true })
  const itemQuantity = useAppSelector(selectStoreCartItemQuantity)

  useFocusEffect(
    useCallback(() => {
      if (hasHeadlessCartConfig) store.dispatch(ensureStoreCartAsync())
    }, [store, hasHeadlessCartConfig]),
  )

  function reportFailure(error: unknown) {
    // failed requests have already been logged
    if (!getStoreCartErrorDetails(error).request) {
      console.warn(`[store-cart] Failed to ${task} Brevant Headless cart`, formatStoreCartErrorDetails(error))
    }
    if (navigation.isFocused()) alert('Store unavailable', "We couldn't prepare your cart. Please try again.")
    return undefined
  }
  const [isOpening, open] = useAsyncAction(async (visit: ShopVisit, openPage: (url: string) => void) => {
    const url = await urlWithCart(store, visit).catch(reportFailure)
    // do not open the shop if the guest has left the screen meanwhile
    if (url && navigation.isFocused()) openPage(url)
  })

  return { hasSessionForCart: hasHeadlessCartConfig, isCartConfigured: hasStoreCartFeatureConfig, itemQuantity, isOpening, open }
}
