import type { StoreApi } from '@core/state/store/store'
import { isStoreCartFeatureConfigured } from './cartConfig'
import { applyOrqSessionParams, applyStoreCartCheckoutParams } from './shopLinks'
import { getCheckoutUrl } from './useStoreCart'

export type ShopVisit = {
  /** a page to see; without one it is the cart itself */
  page?: string
  /** the page hears that it stands in the app, and whose account it is */
  withSession?: boolean
}

/** Only an account is worth telling the shop. */
const accountToken = ({ auth }: ReturnType<StoreApi['getState']>) => (auth.mode === 'credentialed' ? auth.token?.accessToken : undefined)

/** The page's address with the guest's cart in it, or the cart's own. Where no cart can be had, the page's as it is, or nothing. */
export async function addressWithCart(api: StoreApi, { page, withSession }: ShopVisit): Promise<string | undefined> {
  const checkout = isStoreCartFeatureConfigured(api.getState()) ? await getCheckoutUrl(api) : undefined
  const address = page && checkout ? applyStoreCartCheckoutParams(page, checkout) : (checkout ?? page)
  return address && withSession ? applyOrqSessionParams(address, accountToken(api.getState())) : address
}
