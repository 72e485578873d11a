/*
 * Turns the navigator's routes into the buttons of the floating bar and decides what a press does:
 * open a menu, follow a link or switch tabs. One state holds the open menu, so the plus menu and
 * the map menu exclude each other. The same bar element is rendered twice, once at rest and once
 * inside the menu layer, so both copies share their handlers and look alike. Choices made in a
 * menu leave through deep links rather than through the tab navigator.
 */
import type { MapMenuScreen, TabBarEntry, TabMenuItem } from '@core/brand/tabBarConfig'
import { report } from '@core/state/store/analytics'
import { useHandleDeepLink } from '@core/ui/navigation/useHandleDeepLink'
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { AfterPaint } from '@widgets/AfterPaint'
import { boxNone } from '@widgets/boxNone'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ExpandedMenuCards } from './ExpandedMenuCards'
import { FloatingBar } from './FloatingBar'
import { FloatingMapMenuCards } from './FloatingMapMenuCards'
import { FloatingMenu } from './FloatingMenu'
import { FloatingTabButton } from './FloatingTabButton'
import { useFloatingBarColours } from './floatingBarColours'
import { mapWithoutSelection } from './mapWithoutSelection'
import { useCanShowMapOrAlert } from './useCanShowMapOrAlert'

type FloatingTabBarProps = Pick<BottomTabBarProps, 'state' | 'navigation'> & {
  tabs: TabBarEntry[]
  menuItems?: TabMenuItem[]
  mapMenuItems?: MapMenuScreen[]
  /** lets guests choose between map types */
  featureMapTypeSelectorEnabled?: boolean
}

type Menu = 'plus' | 'map'

/** A tab bar that floats over the screen, with menus for map types and for screens that have no tab. */
export function FloatingTabBar({
  state,
  navigation,
  tabs,
  menuItems = [],
  mapMenuItems = [],
  featureMapTypeSelectorEnabled = false,
}: FloatingTabBarProps) {
  const colours = useFloatingBarColours()
  const handleDeepLink = useHandleDeepLink()
  const canShowMapOrAlert = useCanShowMapOrAlert()
  const focused = state.routes[state.index]
  const { menu, setMenu, lastShown } = useOpenMenu(focused)
  const close = () => setMenu(null)

  const hasPlus = menuItems.length > 0
  // With a single map type there is nothing to choose, so the Map tab then opens the map directly.
  const hasMapMenu = featureMapTypeSelectorEnabled && mapMenuItems.length > 1

  async function pressTab(tab: TabBarEntry, { key, name }: { key: string; name: string }) {
    // With a map menu, the Map tab toggles it and stops here: no `tabPress` is emitted and the map
    // opens only after a choice.
    if (name === 'Map' && hasMapMenu) return setMenu(menu === 'map' ? null : 'map')
    close()
    if (tab.link) return handleDeepLink(tab.link)

    // Lets listeners on the pressed screen cancel the switch, as the standard tab bar does. Tabs
    // with a link have already returned and do not emit this event.
    const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true })
    if (event.defaultPrevented) return
    if (name !== 'Map') navigation.navigate(name)
    else if (canShowMapOrAlert()) navigation.navigate('Map', mapWithoutSelection)
  }

  // Both the event and the new state derive from the menu before the press. If the map menu is
  // open, this counts as opening and replaces it with the plus menu.
  function pressPlus() {
    report(menu === 'plus' ? 'floating_menu_close' : 'floating_menu_open', { menu_type: 'plus' }, Date.now())
    setMenu(menu === 'plus' ? null : 'plus')
  }

  function chooseItem({ name, link }: TabMenuItem) {
    close()
    report('floating_menu_select', { menu_type: 'plus', option_name: name }, Date.now())
    handleDeepLink(link)
  }

  // An item without a link just closes the menu. If the interactive map cannot be shown, the
  // function returns before `close`, so the menu stays open for another choice and no selection is
  // reported.
  function chooseMap({ name, type, link }: MapMenuScreen) {
    if (!link) return close()
    if (name === 'InteractiveMap' && !canShowMapOrAlert()) return
    close()
    report('floating_menu_select', { menu_type: 'map', option_name: name }, Date.now())
    handleDeepLink(link, type)
  }

  const buttons = state.routes.flatMap((route) => {
    // The order of the buttons follows the routes, not `tabs`. A route without an entry in `tabs`
    // gets no button, though it can still be the focused one.
    const tab = tabs.find(({ screen }) => screen === route.name)
    if (!tab) return []
    // While the map menu is open, Map is highlighted instead of the tab whose screen lies behind
    // it.
    const isFocused = menu === 'map' ? route.name === 'Map' : route.name === focused?.name
    return (
      <FloatingTabButton
        key={route.key}
        tab={tab}
        isFocused={isFocused}
        colour={isFocused ? colours.active : colours.inactiveTab}
        isNarrow={hasPlus}
        onPress={() => pressTab(tab, route)}
        onLongPress={() => {
          // A long press emits its own event and then acts as a normal press.
          navigation.emit({ type: 'tabLongPress', target: route.key })
          pressTab(tab, route)
        }}
      />
    )
  })
  const bar = (
    <FloatingBar buttons={buttons} plus={hasPlus ? { isOpen: menu === 'plus', onPress: pressPlus } : undefined} colours={colours} />
  )
  return (
    <View style={[StyleSheet.absoluteFill, boxNone]}>
      {/* stays mounted while a menu is open, because the focus returns to it afterwards */}
      <View aria-hidden={menu !== null} style={[StyleSheet.absoluteFill, boxNone]}>
        {bar}
      </View>
      {/* preloads the menu icons, which browsers load as one chunk: there may be no network when a menu opens */}
      <AfterPaint>
        <View aria-hidden className="absolute opacity-0">
          {menuItems.slice(0, 1).map(({ name, Icon }) => (
            <Icon key={name} width={1} height={1} />
          ))}
        </View>
      </AfterPaint>
      <FloatingMenu label={lastShown.menu === 'plus' ? 'Menu' : 'Maps'} isOpen={menu !== null} onClose={close} bar={bar} hasPlus={hasPlus}>
        {lastShown.menu === 'plus' ? (
          <ExpandedMenuCards items={menuItems} focusedTab={lastShown.focusedTab} colours={colours} onChoose={chooseItem} />
        ) : (
          <FloatingMapMenuCards items={mapMenuItems} surface={colours.surface} onChoose={chooseMap} />
        )}
      </FloatingMenu>
    </View>
  )
}

/** The open menu. `lastShown` keeps its content while it fades out. */
function useOpenMenu({ key, name: focusedTab }: { key?: string; name?: string } = {}) {
  const [menu, setMenu] = useState<Menu | null>(null)
  const [lastShown, setLastShown] = useState({ menu: 'plus' as Menu, focusedTab })
  // Setting state during render makes React render again before it shows anything, so the menu
  // does not flash old content. The comparison ends that loop, and the test of `menu` skips
  // updates once it is null, which leaves the last content in place for the fade.
  if (menu && (menu !== lastShown.menu || focusedTab !== lastShown.focusedTab)) setLastShown({ menu, focusedTab })

  // Starts with the current key, so the first render closes nothing. Later, a change of key means
  // that the focused route has changed.
  const [menuRouteKey, setMenuRouteKey] = useState(key)
  // close the menu if a link or a message opens another tab
  if (menuRouteKey !== key) {
    setMenuRouteKey(key)
    setMenu(null)
  }
  return { menu, setMenu, lastShown }
}
