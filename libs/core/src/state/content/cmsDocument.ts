import type { HomeScreenCard } from '@core/brand/defaultHomeCards'
import { getData } from '@core/state/session/fetchJson'
import type { AppConfig } from '@core/state/store/app'
import { listOf, recordOf, required, text, textOrNumber } from '@core/state/store/decoders'

export type HomeScreenOrder = { venueId: string; cards?: HomeScreenCard[] }

export type StoreCard = {
  id: number | string
  title?: string
  body?: string
  image?: string
  /** the page that the card opens */
  url?: string
  /** ids of the filters that include this card */
  filters?: string[]
  background_colour?: string
  text_colour?: string
}

/** The content of the app's shop screen. */
export type StoreData = {
  /** their ids are also their labels */
  filters?: { id: number | string; filter_icon?: string }[]
  categories?: { id: number | string; name?: string; cards?: StoreCard[] }[]
  promo_banner?: { id?: number | string; label?: string; image?: string; cta?: { link?: string; title?: string } }
}

export type StoreEntry = { venueId: string; store?: StoreData }

export type AppLevelConfig = {
  /** for customers' own screens: the core offers the login regardless */
  enable_login?: boolean
  enable_account_deletion?: boolean
  enable_account_editing?: boolean
  floating_tab_bar?: boolean
  /** how many days the wallet still loads tickets after they have ended */
  entitlement_expiry_grace_period?: number
}

export type VenueLevelConfig = {
  venueId: string
  show_plan_mode?: boolean
  show_events_in_overflow?: boolean
  enable_vev_ededu?: boolean
  /** lets guests choose between the venue's kinds of maps */
  show_multi_select?: boolean
  trail_map_url?: string
  /** opening period of an event venue, in its local time: "2026-07-04T18:00:00" */
  start_date?: string
  end_date?: string
}

export type CmsDocuments = {
  'home-screen-order': { venues?: HomeScreenOrder[] }
  store: { venues?: StoreEntry[] }
  config: { app_config?: AppLevelConfig; venues?: VenueLevelConfig[] }
}

const venueId = required(text)
const link = recordOf<{ [part in 'link' | 'label' | 'title' | 'colour']?: string }>({}, 'link', 'label', 'title', 'colour')

const card = recordOf<HomeScreenCard>({
  id: textOrNumber,
  collection: text,
  cta: link,
  venue_id: recordOf({ id: required(text) }),
  hero_carousel: recordOf({ hero_carousel_items: listOf(recordOf({ cta: link }, 'image', 'video_url')) }),
  title: text,
  subtitle: text,
  description: text,
  label: text,
  image: text,
  logo: text,
  hero_image: text,
  svg_icon: text,
  background_colour: text,
  icon_colour: text,
  icon_background_colour: text,
})
export const decodeHomeScreenOrders = listOf(recordOf<HomeScreenOrder>({ venueId, cards: listOf(card) }))

const storeCard = recordOf<StoreCard>({ filters: listOf(text) }, 'title', 'body', 'image', 'url', 'background_colour', 'text_colour')
const store = recordOf<StoreData>({
  filters: listOf(recordOf({ id: required(textOrNumber) }, 'filter_icon')),
  categories: listOf(recordOf({ cards: listOf(storeCard) }, 'name')),
  promo_banner: recordOf({ cta: link }, 'label', 'image'),
})
export const decodeStores = listOf(recordOf<StoreEntry>({ venueId, store }))

export const decodeVenueSwitches = listOf(recordOf<VenueLevelConfig>({ venueId }, 'trail_map_url', 'start_date', 'end_date'))

const isDocument = (body: unknown): body is { venues?: [] } =>
  typeof body === 'object' && Object.keys(body ?? {}).length > 0 && Array.isArray((body as { venues?: unknown }).venues ?? [])

/** Loads a settings document from the CMS. No authentication is needed. */
export async function loadCmsDocument<Name extends keyof CmsDocuments>(
  { cmsBaseURL, customerId, appId }: AppConfig,
  name: Name,
): Promise<CmsDocuments[Name]> {
  const body = await getData(`${cmsBaseURL}/v2/${customerId}/app/${appId}/${name}.json`)
  // a Wi-Fi login page may reply in place of the CMS
  if (!isDocument(body)) throw new Error(`The CMS did not return a valid document "${name}"`)
  return body
}
