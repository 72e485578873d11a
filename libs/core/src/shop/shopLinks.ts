import { canReceiveToken } from '@core/state/session/canReceiveToken'

/** Together they give access to a completed order. */
export type StoreCartOrderTokens = { oToken: string; cToken: string }

const storeHost: string = process.env.EXPO_PUBLIC_STORE_HOST ?? ''

const cartParameters = ['session_id', 'cart_id', 'cart_key']
const orderTokenNames = ['oToken', 'otoken', 'orderToken', 'order_token']
const customerTokenNames = ['cToken', 'ctoken', 'customerToken', 'customer_token']

const parseUrl = (url: string) => (URL.canParse(url) ? new URL(url) : undefined)

const isStoreUrl = ({ hostname }: URL) => Boolean(storeHost) && (hostname === storeHost || hostname.endsWith(`.${storeHost}`))

/** Whether the page belongs to the ticket shop. */
export function isZuviStoreLink(url: string): boolean {
  const parsed = parseUrl(url)
  return Boolean(parsed && isStoreUrl(parsed))
}

const shopNameOf = ({ hostname }: URL) => hostname.split('.')[0]

/** Adds the cart of the checkout URL to the URL of a page. Insecure pages do not get it, because its key gives access to the cart. */
export function applyStoreCartCheckoutParams(storeUrl: string, checkoutUrl: string): string {
  const page = parseUrl(storeUrl)
  const checkout = parseUrl(checkoutUrl)
  if (!page || !checkout) return checkoutUrl

  // a shop may have several hosts, such as zano.shop.example and zano.eu.shop.example, but only the checkout's host knows the cart
  if (page.origin !== checkout.origin && isStoreUrl(page) && isStoreUrl(checkout) && shopNameOf(page) === shopNameOf(checkout)) {
    page.protocol = checkout.protocol
    page.hostname = checkout.hostname
    page.port = checkout.port
  }
  if (!canReceiveToken(page.href)) return storeUrl
  for (const name of cartParameters) {
    const value = checkout.searchParams.get(name)
    if (value) page.searchParams.set(name, value)
  }
  return page.href
}

/** Tells a page of the shop that it is inside the app, and passes the session if the page is secure. */
export function applyOrqSessionParams(url: string, accessToken?: string): string {
  const parsed = parseUrl(url)
  if (!parsed || !isStoreUrl(parsed)) return url
  parsed.searchParams.set('orq_in_app', 'true')
  if (accessToken && canReceiveToken(url)) parsed.searchParams.set('orq_session', accessToken)
  return parsed.href
}

/** Reads the tokens from the URL of the page at the end of a checkout. */
export function getStoreCartOrderTokensFromUrl(url: string): StoreCartOrderTokens | undefined {
  const parsed = parseUrl(url)
  if (!parsed) return undefined

  const first = (names: string[]) => names.map((name) => parsed.searchParams.get(name)).find(Boolean)
  const [oToken, cToken] = [first(orderTokenNames), first(customerTokenNames)]
  if (oToken && cToken) return { oToken, cToken }

  const [, order, customer] = parsed.pathname.match(/\/order\/([^/]+)\/([^/]+)/i) ?? []
  if (!order || !customer) return undefined
  try {
    return { oToken: decodeURIComponent(order), cToken: decodeURIComponent(customer) }
  } catch {
    return undefined
  }
}
