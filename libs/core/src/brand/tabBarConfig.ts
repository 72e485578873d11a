import type { TabRoutes } from '@core/ui/navigation/routes'
import type { ImageSourcePropType } from 'react-native'
import { filled, type IconComponent, lazyIcon } from './Icons'

/** An entry of the overflow menu, or of the plus menu of a floating bar. */
export type TabMenuItem = {
  /** names it; also the text id of its label where there is no `label` */
  name: string
  label?: string
  Icon: IconComponent
  link: string
  /** the tab route that shows its page */
  screen?: keyof TabRoutes
  /** its page is a stack of its own, in a hidden tab named `screen`, else `name` */
  isStack?: boolean
  /** what must be on for the entry to be offered */
  feature?: string
  /** in the plus menu, while it is not active */
  iconColor?: string
  labelColor?: string
}

/** One kind of map. */
export type MapMenuScreen = {
  /** the menus know "InteractiveMap", "TrailsMap", "ARMap" and "TrailTracking" */
  name: string
  /** as it is shown */
  type: string
  Icon: IconComponent
  /** empty for a map that the venue does not have */
  link: string
  previewImage?: ImageSourcePropType
}

export type TabBarEntry = {
  /** the tab's route; "Overflow" is the place of the button that opens the overflow menu */
  screen: keyof TabRoutes
  /** while the tab is not active */
  OutlinedIcon?: IconComponent
  FilledIcon?: IconComponent
  /** as it is shown */
  label?: string
  accessibilityLabel?: string
  /** a press leads to the first screen of the tab */
  resetStackOnTabPress?: boolean
  overflowScreens?: TabMenuItem[]
  mapMenuScreens?: MapMenuScreen[]
  hasBackgroundHighlight?: boolean
  /** a floating bar opens it in place of the tab */
  link?: string
}

/** A brand's tabs: in a list, with the menus below their entries, or sorted out for a floating bar. */
export type BrandTabBarConfig =
  | TabBarEntry[]
  | { floating?: false; tabs: TabBarEntry[] }
  | { floating: true; primaryTabs: TabBarEntry[]; menuItems?: TabMenuItem[]; mapMenuItems?: MapMenuScreen[] }

function tab(screen: keyof TabRoutes, icon: Parameters<typeof lazyIcon>[0], resetStackOnTabPress = false) {
  const Icon = lazyIcon(icon)
  return {
    screen,
    label: screen,
    accessibilityLabel: `${screen} Tab Button`,
    resetStackOnTabPress,
    OutlinedIcon: Icon,
    FilledIcon: filled(Icon),
  }
}

export const coreTabs = {
  home: tab('Home', 'HouseIcon', true),
  map: tab('Map', 'MapTrifoldIcon'),
  profile: tab('Profile', 'UserIcon', true),
  info: tab('Info', 'InfoIcon'),
  store: tab('Store', 'BagIcon'),
}

export const TabBarConfig: TabBarEntry[] = Object.values(coreTabs)

/** The tabs of a brand that names none. */
export const defaultTabBarConfig: TabBarEntry[] = [{ screen: 'Home' }, { screen: 'Map' }, { screen: 'Messaging' }, { screen: 'Profile' }]
