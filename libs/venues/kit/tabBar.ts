import { APPLINK_BASE_URL, coreTabs, filled, lazyComponents, type TabBarEntry, type TabMenuItem, type VenueDescriptor } from '@core/index'

const lazyIcon = lazyComponents(() => import('./icons'))

const icons = {
  overflow: filled(lazyIcon('DotsThreeIcon')),
  store: filled(lazyIcon('BagIcon')),
  plan: filled(lazyIcon('CalendarHeartIcon')),
  guide: filled(lazyIcon('SignpostIcon')),
  events: filled(lazyIcon('CalendarDotsIcon')),
  interactiveMap: filled(lazyIcon('MapPinAreaIcon')),
  pdfMap: filled(lazyIcon('FilePdfIcon')),
  arMap: filled(lazyIcon('CubeFocusIcon')),
}

/** Leaves the venue, and opens the event list of the brand level. */
export const eventsOverflowMenuItem: TabMenuItem = {
  name: 'Events',
  Icon: icons.events,
  link: `${APPLINK_BASE_URL}/brand/events/events_home`,
  feature: 'EVENTS',
}

/** Tabs for home, map, profile and info, and an overflow menu with the rest. `menuColours` replaces the default colours in that menu. */
export function tabBar({ venueId, tipboard }: VenueDescriptor, menuColours?: Pick<TabMenuItem, 'iconColor' | 'labelColor'>): TabBarEntry[] {
  const { home, map, profile, info } = coreTabs
  const baseLink = `${APPLINK_BASE_URL}/venue/${venueId}`
  const parkGuide: TabMenuItem = {
    name: 'Tipboard',
    screen: 'Tipboard',
    label: 'ParkGuide',
    Icon: icons.guide,
    link: `${baseLink}/tipboard`,
    isStack: true,
    feature: 'TIPBOARD',
  }
  return [
    home,
    {
      ...map,
      accessibilityLabel: 'Map Menu Tab Button',
      mapMenuScreens: [
        { name: 'InteractiveMap', type: 'Interactive Map', Icon: icons.interactiveMap, link: `${baseLink}/map` },
        { name: 'TrailsMap', type: 'Trails Map', Icon: icons.pdfMap, link: `${baseLink}/trail_map` },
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
        { name: 'Store', Icon: icons.store, link: `${baseLink}/commerce`, isStack: true },
        { name: 'Plan', Icon: icons.plan, link: `${baseLink}/plan`, isStack: true, feature: 'PLAN' },
        ...(tipboard ? [parkGuide] : []),
        eventsOverflowMenuItem,
      ].map((item) => ({ ...item, ...menuColours })),
    },
  ]
}
