import type { RootState } from '@core/frame/start/createAppStore'
import { fetchEventsAsync, selectAllEvents } from '@core/points/event'
import { isStoreCartFeatureConfigured } from '@core/shop/cartConfig'
import { formatStoreCartErrorDetails } from '@core/shop/cartErrors'
import { isZuviStoreLink } from '@core/shop/shopLinks'
import { urlWithCart } from '@core/shop/urlWithCart'
import { selectAvailableVenue, selectSelectedVenue } from '@core/state/content/venueSelection'
import { selectBrandVenueId } from '@core/state/store/app'
import { dedupe } from '@core/state/store/dedupe'
import { describeFailure } from '@core/state/store/describeFailure'
import type { StoreApi } from '@core/state/store/store'
import { type ParsedDeepLink, parseDeepLink } from '@core/ui/navigation/deepLinks'
import { getCurrentRouteKey, navigationRef } from '@core/ui/navigation/navigationRef'
import { openInTabs } from '@core/ui/navigation/openInTabs'
import { openUrl } from '@core/ui/navigation/openUrl'
import type { DeepLinkOptions } from '@core/ui/navigation/useHandleDeepLink'
import { enterVenue } from '@core/venues/enterVenue'
import { claimFromLink } from '@core/wallet/claims/claimTickets'
import { afterInteractions } from '@device/appState'
import { afterModalsClosed } from '@device/modalQueue'
import { withFallbackAfter } from '@device/withFallbackAfter'
import { isWebUrl } from '@widgets/isWebUrl'
import { Platform } from 'react-native'
import { type DeepLinkRoute, deepLinkRoutes, resolveDeepLinkRoute } from './deepLinkRoutes'

const hasUrlScheme = (text: string) => /^[a-z][a-z\d+.-]*:/i.test(text)

/** Shown after the tickets of a link have been claimed. */
const claimedTickets: DeepLinkRoute = { tab: 'Profile', screen: 'TicketsAndVouchersScreen', params: () => ({ showAddTicketsModal: false }) }

/**
 * Opens the screen or web page of a link, in the link's venue, or claims its tickets. `HandleDeepLink` explains `mapLabelText`.
 */
export async function followLink(store: StoreApi, url: string, mapLabelText?: string, options: DeepLinkOptions = {}): Promise<void> {
  if (!navigationRef.isReady()) return
  const link = parseDeepLink(url, selectBrandVenueId(store.getState()))

  if (link.type === 'Claim') return claimFromLink(store, link, () => openRoute(store, claimedTickets, link))
  // the URL inside a link is untrusted
  if (link.type === 'WebView') return isWebUrl(link.url) ? openWebViewLink(store, link, link.url, options) : logUnsupported()

  const route = deepLinkRoutes[link.type] as DeepLinkRoute | undefined
  if (!route) return openLink(store, url, options)
  if (route.isAvailable && !route.isAvailable(withLinkedVenue(link, store.getState()))) {
    if (link.type !== 'WebCams') console.warn('This Feature is not valid for this app', link.type)
    return
  }
  if (link.type === 'Event' && link.eventId) return openEvent(store, link, link.eventId)
  openRoute(store, route, link, mapLabelText)
}

/** The state as if the link's venue were selected, to check what that venue offers instead of the current one. */
function withLinkedVenue({ venueId }: ParsedDeepLink, state: RootState): RootState {
  const selectedVenue = selectAvailableVenue(state, venueId) ?? selectSelectedVenue(state)
  return { ...state, venueSelection: { ...state.venueSelection, selectedVenue } }
}

function openRoute(store: StoreApi, route: DeepLinkRoute, link: ParsedDeepLink, mapLabelText?: string) {
  enterVenue(store, link.venueId, (state) => resolveDeepLinkRoute(route, link, state, mapLabelText))
}

/** If loading the events takes longer, the link opens the venue's home screen. */
const eventsTimeoutMs = 4000

async function openEvent(store: StoreApi, link: ParsedDeepLink, eventId: string) {
  if (!enterVenue(store, link.venueId)) return
  const routeKey = getCurrentRouteKey()

  const findEvent = () => selectAllEvents(store.getState()).find(({ id }) => id === eventId)
  if (!findEvent()) {
    const loading = store
      .dispatch(fetchEventsAsync())
      .unwrap()
      .catch((error) => console.warn('Failed to fetch events for deep link:', describeFailure(error)))
    await withFallbackAfter<unknown>(loading, eventsTimeoutMs, undefined)
    // the guest has opened another screen meanwhile
    if (getCurrentRouteKey() !== routeKey) return
  }
  const event = findEvent()
  openInTabs('Home', event ? { screen: 'EventDetailScreen', params: { event } } : { screen: 'HomeScreen' })
}

function openWebViewLink(store: StoreApi, link: ParsedDeepLink, url: string, options: DeepLinkOptions) {
  const outcome = enterVenue(store, link.venueId)
  if (!outcome) return
  // Entering a venue replaces the root screen, so pages on our screens must wait. Others must not: browsers open a tab only during a press.
  const opensOnScreen = options.externalUrlMode && options.externalUrlMode !== 'external'
  if (outcome === 'entered' && opensOnScreen) afterInteractions(() => openPage(store, url, options))
  else return openPage(store, url, options)
}

function openLink(store: StoreApi, url: string, options: DeepLinkOptions) {
  if (isWebUrl(url)) return openPage(store, url, options)
  if (hasUrlScheme(url)) return openUrl(url)
  logUnsupported()
}

function openPage(store: StoreApi, url: string, options: DeepLinkOptions) {
  const supportsCart = isZuviStoreLink(url) && isStoreCartFeatureConfigured(store.getState())
  return supportsCart ? openShopPage(store, url, options) : showPage(url, options)
}

/** Opens the shop with the guest's cart, or without it if that fails. Deduplicated: the guest may press again while the cart loads. */
function openShopPage(store: StoreApi, url: string, { externalUrlMode = 'external', title }: DeepLinkOptions) {
  const routeKey = getCurrentRouteKey()
  return dedupe(`shop page ${url} from ${routeKey}`, async () => {
    const cartUrl = await urlWithCart(store, { page: url }).catch((error) => {
      console.warn('Failed to prepare Brevant Headless cart:', formatStoreCartErrorDetails(error))
      return url
    })
    if (getCurrentRouteKey() !== routeKey) return
    // browsers open a tab only during the press, which is over by now
    const isTooLate = Platform.OS === 'web' && externalUrlMode === 'external'
    return showPage(cartUrl ?? url, { externalUrlMode: isTooLate ? 'promoWebview' : externalUrlMode, title })
  })
}

/** Waits while a menu or sheet is closing, because iOS freezes if a page opens before it has closed. */
const showPage = (url: string, { externalUrlMode, title }: DeepLinkOptions) =>
  afterModalsClosed(async () => {
    if (externalUrlMode === 'infoWebview') return openInTabs('Info', { screen: 'ExternalWebviewScreen', params: { url, title } })
    if (externalUrlMode === 'promoWebview') return navigationRef.navigate('PromoBannerCtaScreen', { url, title })
    return openUrl(url)
  })

/** Does not log the link: it may contain an order number and an email address. */
const logUnsupported = () => console.warn('Unsupported or malformed deep link')
