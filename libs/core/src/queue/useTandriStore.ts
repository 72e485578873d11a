import { selectAvailableVenues, selectSelectedVenue } from '@core/state/content/venueSelection'
import { selectRawAuthToken } from '@core/state/session/auth'
import { useAppSelector } from '@core/state/store/store'
import { getVenueTandriConfig } from '@core/venues/venueSettings'

export type TandriStoreUrls = {
  storeUrl: string
  cartUrl: string
  rootUrl: string
  /** the page of one ride, where the shop has such pages */
  rideUrl?: (attractionId: string) => string
}

/**
 * The pages of the venue's shop for the queue, which is a store for guests and not the app's state.
 * They hold the guest's token: they are for a web view, and for nothing that is written down.
 */
export function useTandriStore(): TandriStoreUrls | undefined {
  const token = useAppSelector(selectRawAuthToken)?.accessToken
  const { tandriStoreV2Url: shop, tandriStoreUrl: oldShop } =
    getVenueTandriConfig(useAppSelector(selectSelectedVenue), useAppSelector(selectAvailableVenues)) ?? {}
  if (!token) return undefined

  if (shop) {
    const page = (path: string) => `${shop}/#/${path}?authToken=${token}`
    return { storeUrl: page('shop'), cartUrl: page('basket/'), rootUrl: shop }
  }
  if (!oldShop) return undefined
  const page = (path: string) => `${oldShop}/?jwt=${token}#/${path}`
  return {
    storeUrl: page('services/oneShots'),
    cartUrl: page('checkout'),
    rootUrl: oldShop,
    rideUrl: (attractionId) => page(`rides/${attractionId}`),
  }
}
