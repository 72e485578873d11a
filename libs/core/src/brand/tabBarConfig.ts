import type { TabRoutes } from '@core/ui/navigation/routes'
import type { ImageSourcePropType } from 'react-native'
import { filled, type IconComponent, lazyIcon } from './Icons'

/** An entry of the overflow menu, or of the plus menu of a floating tab bar. */
export type TabMenuItem = {
  /** identifies the entry; also its `label` if it has none */
  name: string
  /** text id */
  label?: string
  Icon: IconComponent
  link: string
  /** the tab in which `link` opens its page */
  screen?: keyof TabRoutes
  /** whether its page has its own stack, in a hidden tab named `screen` or else `name` */
  isStack?: boolean
  /** the entry shows only if the app has this feature and, for some features, the venue has it too */
  feature?: string
  /** for an inactive entry of the plus menu */
  iconColor?: string
  labelColor?: string
}

/** One kind of map. */
export type MapMenuScreen = {
  /** "InteractiveMap", "TrailsMap", "ARMap" or "TrailTracking"; also the text id of the label in the legacy tab bar's menu */
  name: string
  /** the label in the floating tab bar's menu, and the accessible name in both menus */
  type: string
  Icon: IconComponent
  /** empty if the venue does not have this map */
  link: string
  previewImage?: ImageSourcePropType
}

export type TabBarEntry = {
  /** the tab's route; "Overflow" is the button that opens the overflow menu */
  screen: keyof TabRoutes
  /** while the tab is not active */
  OutlinedIcon?: IconComponent
  FilledIcon?: IconComponent
  /** the text below the icon in a floating tab bar; unlike a menu entry's label, not a text id */
  label?: string
  accessibilityLabel?: string
  /** a press opens the first screen of the tab; has no effect on the Map tab */
  resetStackOnTabPress?: boolean
  overflowScreens?: TabMenuItem[]
  mapMenuScreens?: MapMenuScreen[]
  /** highlights the overflow button after the guest has opened a page from its menu */
  hasBackgroundHighlight?: boolean
  /** a floating tab bar opens this link instead of the tab */
  link?: string
}

/** A brand's tabs: a list whose entries contain their menus, or separate lists for a floating tab bar. */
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

/** The tabs of `defaultBrand`. */
export const TabBarConfig: TabBarEntry[] = Object.values(coreTabs)

/** The tabs of brands that neither define nor inherit any. */
export const defaultTabBarConfig: TabBarEntry[] = [{ screen: 'Home' }, { screen: 'Map' }, { screen: 'Messaging' }, { screen: 'Profile' }]
