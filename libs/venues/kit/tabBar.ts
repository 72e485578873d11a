import { APPLINK_BASE_URL, coreTabs, filled, lazyComponents, type TabBarEntry, type TabMenuItem, type VenueDescriptor } from '@core/index'

const late = lazyComponents(() => import('./icons'))

const icons = {
  overflow: filled(late('DotsThreeIcon')),
  store: filled(late('BagIcon')),
  plan: filled(late('CalendarHeartIcon')),
  guide: filled(late('SignpostIcon')),
  events: filled(late('CalendarDotsIcon')),
  interactiveMap: filled(late('MapPinAreaIcon')),
  pdfMap: filled(late('FilePdfIcon')),
  arMap: filled(late('CubeFocusIcon')),
}

/** Leaves the venue, and opens the list of all venues' events. */
export const eventsOverflowMenuItem: TabMenuItem = {
  name: 'Events',
  Icon: icons.events,
  link: `${APPLINK_BASE_URL}/brand/events/events_home`,
  feature: 'EVENTS',
}

/** Tabs for home, map, profile and info, and an overflow menu with the rest. `menuColours` replaces the default colours in that menu. */
export function tabBar({ venueId, tipboard }: VenueDescriptor, menuColours?: Pick<TabMenuItem, 'iconColor' | 'labelColor'>): TabBarEntry[] {
  const { home, map, profile, info } = coreTabs
  const place = `${APPLINK_BASE_URL}/venue/${venueId}`
  const parkGuide: TabMenuItem = {
    name: 'Tipboard',
    screen: 'Tipboard',
    label: 'ParkGuide',
    Icon: icons.guide,
    link: `${place}/tipboard`,
    isStack: true,
    feature: 'TIPBOARD',
  }
  return [
    home,
    {
      ...map,
      accessibilityLabel: 'Map Menu Tab Button',
      mapMenuScreens: [
        { name: 'InteractiveMap', type: 'Interactive Map', Icon: icons.interactiveMap, link: `${place}/map` },
        { name: 'TrailsMap', type: 'Trails Map', Icon: icons.pdfMap, link: `${place}/trail_map` },
        { name: 'ARMap', type: 'AR Map', Icon: icons.arMap, link: '' },
      ],
    },
    profile,
    info,
    {
      screen: 'Overflow',
      label: 'Overflow',
      accessibilityLabel: 'Overflow Tab Button',
      resetStackOnTabPress: false,
      OutlinedIcon: icons.overflow,
      FilledIcon: icons.overflow,
      overflowScreens: [
        { name: 'Store', Icon: icons.store, link: `${place}/commerce`, isStack: true },
        { name: 'Plan', Icon: icons.plan, link: `${place}/plan`, isStack: true, feature: 'PLAN' },
        ...(tipboard ? [parkGuide] : []),
        eventsOverflowMenuItem,
      ].map((item) => ({ ...item, ...menuColours })),
    },
  ]
}
