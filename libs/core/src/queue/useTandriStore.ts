import { selectAvailableVenues, selectSelectedVenue } from '@core/state/content/venueSelection'
import { selectRawAuthToken } from '@core/state/session/auth'
import { useAppSelector } from '@core/state/store/store'
import { getVenueTandriConfig } from '@core/venues/venueSettings'

export type TandriStoreUrls = {
  storeUrl: string
  cartUrl: string
  rootUrl: string
  /** the page of a single ride; undefined if the shop has no such pages */
  rideUrl?: (attractionId: string) => string
}

/**
 * URLs of the venue's web shop for the virtual queue (not a Redux store). All but `rootUrl` contain the guest's access
 * token: open them only in a web view, and never log or store them.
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
