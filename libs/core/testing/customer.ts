import { createBrandRegistry } from '@core/brand/brand'
import { buildBrand } from '@core/brand/buildBrand'
import { defaultBrand } from '@core/brand/defaultBrand'
import { filled, lazyIcon } from '@core/brand/Icons'
import { coreTabs, type TabBarEntry, type TabMenuItem } from '@core/brand/tabBarConfig'
import type { VenueDescriptor } from '@core/state/content/venueSelection'
import type { AppConfig } from '@core/state/store/app'
import { TicketingSystem } from '@core/state/store/ticketingSystem'
import { APPLINK_BASE_URL } from '@core/ui/navigation/applinkUrl'
import { config } from './config'

const Icon = filled(lazyIcon('BagIcon'))

/** The tabs of a venue, with the menus below "Map" and "Overflow". */
function tabsOf(venueId: string): TabBarEntry[] {
  const { home, map, profile, info } = coreTabs
  const url = `${APPLINK_BASE_URL}/venue/${venueId}`
  const menu: TabMenuItem[] = [
    { name: 'Store', Icon, link: `${url}/commerce`, isStack: true },
    { name: 'Plan', Icon, link: `${url}/plan`, isStack: true, feature: 'PLAN' },
    { name: 'Tipboard', screen: 'Tipboard', label: 'ParkGuide', Icon, link: `${url}/tipboard`, isStack: true, feature: 'TIPBOARD' },
    { name: 'Events', Icon, link: `${APPLINK_BASE_URL}/brand/events/events_home`, feature: 'EVENTS' },
  ]
  const maps = [
    { name: 'InteractiveMap', type: 'Interactive Map', Icon, link: `${url}/map` },
    { name: 'TrailsMap', type: 'Trails Map', Icon, link: `${url}/trail_map` },
  ]
  return [
    home,
    { ...map, accessibilityLabel: 'Map Menu Tab Button', mapMenuScreens: maps },
    profile,
    info,
    {
      screen: 'Overflow',
      label: 'Overflow',
      accessibilityLabel: 'Overflow Tab Button',
      OutlinedIcon: Icon,
      FilledIcon: Icon,
      overflowScreens: menu,
    },
  ]
}

const venue = (venueId: string, name: string, more: Partial<VenueDescriptor> = {}): VenueDescriptor => ({
  venueId,
  brandId: name.toLowerCase(),
  name,
  map: { webAppUrl: 'http://map.example', launchParams: { venueId }, offlineCapable: true },
  tipboard: { groupBy: 'displayCategories.label', headerTitle: 'Park Guide', features: { showVenueMap: true } },
  ...more,
})

const venues = [
  venue('ZANO_CR', 'Cindora', { mirvalo: { fastTrackEnabled: true } }),
  venue('ZANO_CR_SD', 'Shadrel', { isVirtual: true, parentVenueId: 'ZANO_CR' }),
  venue('ZANO_MV', 'Marivel', { mirvalo: { fastTrackEnabled: true } }),
  venue('ZANO_AQ', 'Aquenza'),
]

const overrides = { profile: { loggedIn: { menuItems: ['editAccount', 'carFinder', 'birthday', 'logout', 'deleteAccount'] } } }
const brandOf = (tabBarConfig: TabBarEntry[]) => buildBrand({ inheritFrom: [defaultBrand], tabBarConfig, overrides })

/** A small customer with the same features as the app in `src/`, for tests that go through several screens. */
export const customer = {
  config: {
    ...config,
    features: [
      'LOGIN',
      'EDIT_ACCOUNT',
      'VENUE_HOURS',
      'EXPERIENCE',
      'APP_CONFIG',
      'INFO',
      'WEBCAMS',
      'EVENTS',
      'STORE',
      'PLAN',
      'TIPBOARD',
      'MIRVALO',
    ],
    debugUpload: { gitCommitHash: 'f85184d' },
    systemOfRecord: TicketingSystem.Brevant,
  } satisfies AppConfig,
  venues,
  brands: createBrandRegistry({
    brands: Object.fromEntries(venues.map(({ venueId, brandId }) => [brandId, brandOf(tabsOf(venueId))])),
    baseBrand: buildBrand({ inheritFrom: [defaultBrand] }),
  }),
}
