import type { StoreApi } from '@core/state/store/store'
import { isStoreCartFeatureConfigured } from './cartConfig'
import { applyOrqSessionParams, applyStoreCartCheckoutParams } from './shopLinks'
import { getCheckoutUrl } from './useStoreCart'

export type ShopVisit = {
  /** the page to open; defaults to the cart */
  page?: string
  /** tells the page that it is inside the app, and who the guest is */
  withSession?: boolean
}

/** Undefined for anonymous sessions, which the shop does not need to know. */
const accountToken = ({ auth }: ReturnType<StoreApi['getState']>) => (auth.mode === 'credentialed' ? auth.token?.accessToken : undefined)

/** The page's URL, with the guest's cart if there is one. Without a page, the URL of the cart, or undefined if there is none. */
export async function urlWithCart(api: StoreApi, { page, withSession }: ShopVisit): Promise<string | undefined> {
  const checkout = isStoreCartFeatureConfigured(api.getState()) ? await getCheckoutUrl(api) : undefined
  const url = page && checkout ? applyStoreCartCheckoutParams(page, checkout) : (checkout ?? page)
  return url && withSession ? applyOrqSessionParams(url, accountToken(api.getState())) : url
}
