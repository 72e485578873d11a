import { selectFeatureMapTypeSelector } from '@core/state/dynamicConfig'
import { useAppSelector } from '@core/state/store'
import type { Routes } from '@core/ui/routes'
import type { TabMenuItem } from '@core/ui/tabBarConfig'
import { useTabBarHidden } from '@core/ui/tabBarVisibility'
import { getHiddenTabScreens, useResolvedTabBarConfig } from '@core/ui/useResolvedTabBarConfig'
import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { shallowEqual } from 'react-redux'
import { FloatingTabBar } from './FloatingTabBar'
import { getTabListeners } from './getTabListeners'
import { isOffered } from './offeredMenuItems'
import { TabBarScrollProvider } from './TabBarScrollProvider'
import { stackOf } from './tabRoutes'

const Tabs = createBottomTabNavigator<Routes>()

type TabNavigatorProps = {
  /** a press on Home when there is nowhere else left to go back to */
  onHomePress?: () => void
}

const useOffered = (items: TabMenuItem[]) => useAppSelector((state) => items.filter((item) => isOffered(item, state)), shallowEqual)

/** What a venue has to offer, in tabs of its brand's choice. */
export const TabNavigator = (props: TabNavigatorProps) => (
  <TabBarScrollProvider>
    <TabNavigatorContent {...props} />
  </TabBarScrollProvider>
)

function TabNavigatorContent({ onHomePress }: TabNavigatorProps) {
  const { isFloatingTabBar, resolvedTabBarConfig } = useResolvedTabBarConfig()
  const { tabs, primaryTabs, menuItems, mapMenuItems } = resolvedTabBarConfig
  const { isTabBarHidden } = useTabBarHidden()
  const featureMapTypeSelectorEnabled = useAppSelector(selectFeatureMapTypeSelector)
  const offered = useOffered(menuItems)

  const shown = isFloatingTabBar ? primaryTabs : tabs
  // links and menus lead to these; a tab that is there already is not registered twice
  const hidden = getHiddenTabScreens(offered).filter((name) => shown.every(({ screen }) => screen !== name))

  const drawBar = ({ state, navigation }: BottomTabBarProps) =>
    isTabBarHidden ? null : (
      <FloatingTabBar
        state={state}
        navigation={navigation}
        tabs={primaryTabs}
        menuItems={offered}
        mapMenuItems={mapMenuItems}
        featureMapTypeSelectorEnabled={featureMapTypeSelectorEnabled}
      />
    )

  return (
    <Tabs.Navigator backBehavior="history" screenOptions={{ headerShown: false }} tabBar={drawBar}>
      {shown.map(({ screen, resetStackOnTabPress }) => (
        <Tabs.Screen
          key={screen}
          name={screen as keyof Routes}
          component={stackOf(screen)}
          listeners={({ navigation }) => getTabListeners({ screen, navigation, resetStackOnTabPress, onHomePress })}
        />
      ))}
      {hidden.map((name) => (
        <Tabs.Screen key={name} name={name as keyof Routes} component={stackOf(name)} />
      ))}
    </Tabs.Navigator>
  )
}
