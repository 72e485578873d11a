import { type StoreApi, useAppStore } from '@core/state/store/store'
import { openUrl } from '@core/ui/navigation/openUrl'
import { alert } from '@device/alert'
import { useState } from 'react'
import { getStoreCartConfig } from './cartConfig'
import { formatStoreCartErrorDetails } from './cartErrors'
import { retrieveStoreCartOrder, type StoreCartOrder } from './cartRequests'
import { getStoreCartOrderTokensFromUrl, isZuviStoreLink } from './shopLinks'
import { ensureStoreCartAsync } from './storeCart'

/** The page that adds the tickets to the wallet. If the order has none, the page with the tickets, or else that of the account. */
export const getOrderWalletUrl = (order: StoreCartOrder, wallet: 'apple' | 'google'): string | undefined =>
  order[`${wallet}WalletUrl`] || order.ticketUrl || order.accountPortalUrl || undefined

const choices = [{ text: 'Not now', cancel: true }, { text: 'Apple Wallet' }, { text: 'Google Wallet' }]

export async function promptForWallet(order: StoreCartOrder): Promise<void> {
  const urls = [undefined, getOrderWalletUrl(order, 'apple'), getOrderWalletUrl(order, 'google')]
  const url = urls[await alert('Purchase complete', 'Would you like to add your tickets to your wallet?', choices)]
  if (url) await openUrl(url)
}

/** Skips orders in `seenOrders`, because a web view reports the same URL several times. */
async function checkForPurchase(api: StoreApi, seenOrders: Set<string>, url: string) {
  const tokens = isZuviStoreLink(url) ? getStoreCartOrderTokensFromUrl(url) : undefined
  const config = tokens && getStoreCartConfig(api.getState())
  if (!config) return

  const order = `${tokens.oToken}:${tokens.cToken}`
  if (seenOrders.has(order)) return
  seenOrders.add(order)
  try {
    const found = await retrieveStoreCartOrder({ dispatch: api.dispatch, getState: api.getState, config, tokens })
    // replaces the cart, which has been paid for
    api.dispatch(ensureStoreCartAsync())
    await promptForWallet(found)
  } catch (error) {
    seenOrders.delete(order)
    console.warn('[store-cart] Failed to inspect Brevant Headless order', formatStoreCartErrorDetails(error))
  }
}

/** Returns a function to call with each URL of a web view. After a purchase, it offers to add the tickets to the phone's wallet. */
export function useStoreCartPurchaseDetection(): (url: string) => void {
  const store = useAppStore()
  const [seenOrders] = useState(() => new Set<string>())
  return (url) => void checkForPurchase(store, seenOrders, url)
}
