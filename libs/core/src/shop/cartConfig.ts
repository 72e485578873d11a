import type { RootState } from '@core/frame/start/createAppStore'
import { selectAvailableVenues, selectSelectedVenue, selectVenueId } from '@core/state/content/venueSelection'
import { getTokenUserId } from '@core/state/session/accessToken'
import { selectAppId, selectBrandVenueId } from '@core/state/store/app'
import { getVenueHeadlessConfig } from '@core/venues/venueSettings'

/** The owner of a cart, and the service that stores it. */
export type StoreCartConfig = { baseUrl: string; merchantId: string; venueId: string; userId?: string }

/** With a merchant for the whole app, all venues share one cart. With a merchant for a venue, the cart belongs to that venue. */
function cartConfig(state: RootState): StoreCartConfig | undefined {
  const { enabled, baseUrl, merchantId: appMerchantId } = state.app.brevantHeadless ?? {}
  const merchantId = appMerchantId ?? getVenueHeadlessConfig(selectSelectedVenue(state), selectAvailableVenues(state))?.merchantId
  const venueId = (appMerchantId && (selectBrandVenueId(state) || selectAppId(state))) || selectVenueId(state)
  if (!enabled || !baseUrl || !merchantId || !venueId) return undefined
  return { baseUrl: baseUrl.replace(/\/+$/, ''), merchantId, venueId }
}

/** Whether the app or the selected venue has a cart. This is known even before there is a session. */
export const isStoreCartFeatureConfigured = (state: RootState) => cartConfig(state) !== undefined

/** Returns undefined if neither the app nor the venue has a cart, and before there is a session: its guest owns the cart. */
export function getStoreCartConfig(state: RootState): StoreCartConfig | undefined {
  const config = cartConfig(state)
  const accessToken = state.auth.token?.accessToken
  if (!config || !accessToken) return undefined
  return { ...config, userId: state.auth.userId ?? getTokenUserId(accessToken) ?? undefined }
}

/** The key under which a cart is stored: a guest has one cart for each venue and merchant. */
export const getStoreCartScopeKey = ({
  venueId,
  merchantId,
  userId = 'anonymous',
}: Pick<StoreCartConfig, 'venueId' | 'merchantId' | 'userId'>) => `${venueId}:${merchantId}:${userId}`
