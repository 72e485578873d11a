import type { RootState } from '@core/frame/start/createAppStore'
import { fetchEventsAsync, selectAllEvents } from '@core/points/event'
import { addressWithCart } from '@core/shop/addressWithCart'
import { isStoreCartFeatureConfigured } from '@core/shop/cartConfig'
import { formatStoreCartErrorDetails } from '@core/shop/cartErrors'
import { isZuviStoreLink } from '@core/shop/shopLinks'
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
import { isWebAddress } from '@widgets/isWebAddress'
import { Platform } from 'react-native'
import { deepLinkRoutes, locate, type Place } from './deepLinkRoutes'

const hasUrlScheme = (text: string) => /^[a-z][a-z\d+.-]*:/i.test(text)

/** Where accepted tickets are. */
const claimed: Place = { tab: 'Profile', screen: 'TicketsAndVouchersScreen', params: () => ({ showAddTicketsModal: false }) }

/** Takes the guest where a link leads: at most one change of venue, and the place in the same breath. */
export async function followLink(store: StoreApi, url: string, mapLabelText?: string, options: DeepLinkOptions = {}): Promise<void> {
  if (!navigationRef.isReady()) return
  const link = parseDeepLink(url, selectBrandVenueId(store.getState()))

  if (link.type === 'Claim') return claimFromLink(store, link, () => openPlace(store, claimed, link))
  // an address inside a link is anybody's text
  if (link.type === 'WebView') return isWebAddress(link.url) ? openPageOf(store, link, link.url, options) : logUnsupported()

  const place = deepLinkRoutes[link.type] as Place | undefined
  if (!place) return openAddress(store, url, options)
  if (place.needs && !place.needs(seenFromVenueOf(link, store.getState()))) {
    if (link.type !== 'WebCams') console.warn('This Feature is not valid for this app', link.type)
    return
  }
  if (link.type === 'Event' && link.eventId) return openEvent(store, link, link.eventId)
  openPlace(store, place, link, mapLabelText)
}

/** The state as it will be in the link's venue: what it offers counts, not what the one before does. */
function seenFromVenueOf({ venueId }: ParsedDeepLink, state: RootState): RootState {
  const selectedVenue = selectAvailableVenue(state, venueId) ?? selectSelectedVenue(state)
  return { ...state, venueSelection: { ...state.venueSelection, selectedVenue } }
}

function openPlace(store: StoreApi, place: Place, link: ParsedDeepLink, mapLabelText?: string) {
  enterVenue(store, link.venueId, (state) => locate(place, link, state, mapLabelText))
}

/** In ms. Where the network answers nothing, an event that is not known yet must not keep a guest from the park's home. */
const eventsTimeoutMs = 4000

async function openEvent(store: StoreApi, link: ParsedDeepLink, eventId: string) {
  if (!enterVenue(store, link.venueId)) return
  const place = getCurrentRouteKey()

  const findEvent = () => selectAllEvents(store.getState()).find(({ id }) => id === eventId)
  if (!findEvent()) {
    const loading = store
      .dispatch(fetchEventsAsync())
      .unwrap()
      .catch((error) => console.warn('Failed to fetch events for deep link:', describeFailure(error)))
    await withFallbackAfter<unknown>(loading, eventsTimeoutMs, undefined)
    // the guest has gone elsewhere meanwhile
    if (getCurrentRouteKey() !== place) return
  }
  const event = findEvent()
  openInTabs('Home', event ? { screen: 'EventDetailScreen', params: { event } } : { screen: 'HomeScreen' })
}

function openPageOf(store: StoreApi, link: ParsedDeepLink, url: string, options: DeepLinkOptions) {
  const outcome = enterVenue(store, link.venueId)
  if (!outcome) return
  // a page inside the app would go with the old root; a browser opens one only in the moment of the press
  const isInside = options.externalUrlMode && options.externalUrlMode !== 'external'
  if (outcome === 'entered' && isInside) afterInteractions(() => openPage(store, url, options))
  else return openPage(store, url, options)
}

function openAddress(store: StoreApi, url: string, options: DeepLinkOptions) {
  if (isWebAddress(url)) return openPage(store, url, options)
  if (hasUrlScheme(url)) return openUrl(url)
  logUnsupported()
}

function openPage(store: StoreApi, url: string, options: DeepLinkOptions) {
  const hasCart = isZuviStoreLink(url) && isStoreCartFeatureConfigured(store.getState())
  return hasCart ? openShopPage(store, url, options) : showPage(url, options)
}

/** With the guest's cart in it, or as it is when none can be had. That takes a while: pressed again meanwhile, the page opens once. */
function openShopPage(store: StoreApi, url: string, { externalUrlMode = 'external', title }: DeepLinkOptions) {
  const place = getCurrentRouteKey()
  return dedupe(`shop page ${url} from ${place}`, async () => {
    const address = await addressWithCart(store, { page: url }).catch((error) => {
      console.warn('Failed to prepare Brevant Headless cart:', formatStoreCartErrorDetails(error))
      return url
    })
    if (getCurrentRouteKey() !== place) return
    // a browser opens a tab only in the moment of the press, and that has passed
    const isTooLate = Platform.OS === 'web' && externalUrlMode === 'external'
    return showPage(address ?? url, { externalUrlMode: isTooLate ? 'promoWebview' : externalUrlMode, title })
  })
}

/** Over the app, where a menu or a sheet may be that led here. */
const showPage = (url: string, { externalUrlMode, title }: DeepLinkOptions) =>
  afterModalsClosed(async () => {
    if (externalUrlMode === 'infoWebview') return openInTabs('Info', { screen: 'ExternalWebviewScreen', params: { url, title } })
    if (externalUrlMode === 'promoWebview') return navigationRef.navigate('PromoBannerCtaScreen', { url, title })
    return openUrl(url)
  })

/** Without the text: it may carry an order and an email. */
const logUnsupported = () => console.warn('Unsupported or malformed deep link')
