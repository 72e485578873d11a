import { useAppSelector, useAppStore } from '@core/state/store/store'
import { useAsyncAction } from '@core/ui/useAsyncAction'
import { alert } from '@device/alert'
import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback } from 'react'
import { addressWithCart, type ShopVisit } from './addressWithCart'
import { formatStoreCartErrorDetails, getStoreCartErrorDetails } from './cartErrors'
import { ensureStoreCartAsync, selectStoreCartItemQuantity } from './storeCart'
import { useStoreCart } from './useStoreCart'

/** For a screen from which the guest goes shopping: how much he has in his cart, and one way there at a time. `task` names it in the log. */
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

  function complain(error: unknown) {
    // a request that failed has said so itself
    if (!getStoreCartErrorDetails(error).request) {
      console.warn(`[store-cart] Failed to ${task} Brevant Headless cart`, formatStoreCartErrorDetails(error))
    }
    if (navigation.isFocused()) alert('Store unavailable', "We couldn't prepare your cart. Please try again.")
    return undefined
  }
  const [isOpening, open] = useAsyncAction(async (visit: ShopVisit, show: (address: string) => void) => {
    const address = await addressWithCart(store, visit).catch(complain)
    // a guest who has gone elsewhere meanwhile is not called back
    if (address && navigation.isFocused()) show(address)
  })

  return { hasCart: hasHeadlessCartConfig, isConfigured: hasStoreCartFeatureConfig, itemQuantity, isOpening, open }
}
