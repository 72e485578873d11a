/*
 * Connects the state in `menus` to the brand's tab bar and lays the map menu over it when that is
 * open. The bar element appears twice while the menu is shown: the first copy stays mounted but
 * hidden from screen readers, the second is the one in the modal layer.
 */
import { useZuComponents } from '@core/brand/components'
import type { MapMenuScreen, TabBarEntry } from '@core/brand/tabBarConfig'
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { View } from 'react-native'
import { LegacyMaps } from './LegacyMaps'
import type { useLegacyMenus } from './useLegacyMenus'

type LegacyTabNavigationProps = {
  bar: BottomTabBarProps
  tabs: TabBarEntry[]
  menus: ReturnType<typeof useLegacyMenus>
  mapMenuItems: MapMenuScreen[]
  /** lets guests choose between map types */
  featureMapTypeSelectorEnabled: boolean
}

/** The legacy tab bar, or the brand's replacement for it, with the menu of map types. */
export function LegacyTabNavigation({ bar, tabs, menus, mapMenuItems, featureMapTypeSelectorEnabled }: LegacyTabNavigationProps) {
  const TabBar = useZuComponents('TabBar')
  // A brand without a TabBar component gets no bar and, as this returns early, no map menu either.
  if (!TabBar) return null
  // Built once and used in both places, so the two copies receive the same props. An empty list of
  // map types leaves `onMapTabPress` undefined, which tells the bar that there is no menu to
  // toggle.
  const legacyBar = (
    <TabBar
      {...bar}
      tabBarConfig={tabs}
      currentTabName={menus.currentTabName}
      mapTabProps={{
        mapMenuItems,
        featureMapTypeSelectorEnabled,
        isMapMenuActive: menus.isMapMenuOpen,
        onMapTabPress: mapMenuItems.length ? menus.toggleMapMenu : undefined,
      }}
      overflowProps={{
        hasOverflow: tabs.some(({ screen }) => screen === 'Overflow'),
        isOverflowActive: menus.isOverflowOpen,
        // The arrow function keeps the press event from reaching `toggleOverflow` as an argument.
        onPress: () => menus.toggleOverflow(),
        lastTappedOverflowItem: menus.lastTappedOverflowItem,
        setLastTappedOverflowItem: menus.setLastTappedOverflowItem,
      }}
    />
  )
  // Needs at least two map types: with one there is no choice to offer.
  const isMapMenuShown = featureMapTypeSelectorEnabled && menus.isMapMenuOpen && mapMenuItems.length > 1
  return (
    <>
      <View aria-hidden={isMapMenuShown}>{legacyBar}</View>
      {isMapMenuShown && (
        <LegacyMaps menus={menus} mapMenuItems={mapMenuItems}>
          {legacyBar}
        </LegacyMaps>
      )}
    </>
  )
}
